/*
 * Orders a special product by id and sale flag. Unlike ShopBuyRequest it has no purchase number,
 * and the reply adds no payload.
 */
using MessagePack;

namespace Data;

/// <summary>Buys a set or a subscription.</summary>
[MessagePackObject]
public sealed record ShopSpecialBuyRequest : RequestBase, IEndpoint<ShopSpecialBuyResponse>
{
    public static string ApiPath => "shop/buy_special";

    [Key("shop_special_id")] public int ShopSpecialId { get; set; }
    [Key("is_sale")] public int IsSale { get; set; }
}

[MessagePackObject]
public sealed record ShopSpecialBuyResponse : ResponseBase;
