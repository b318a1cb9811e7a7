/*
 * Sends only the receipt text, without a product id, and gets a reply that adds no payload type.
 */
using MessagePack;

namespace Data;

/// <summary>Redeems the store's receipt for crystals.</summary>
[MessagePackObject]
public sealed record ShopStoneBuyRequest : RequestBase, IEndpoint<ShopStoneBuyResponse>
{
    public static string ApiPath => "shop/buy_stone";

    [Key("receipt")] public string? Receipt { get; set; }
}

[MessagePackObject]
public sealed record ShopStoneBuyResponse : ResponseBase;
