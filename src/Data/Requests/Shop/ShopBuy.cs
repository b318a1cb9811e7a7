/*
 * Orders a product by its ShopItem id, with a purchase number and a sale flag beside it; no price
 * is sent, and the reply adds no payload.
 */
using MessagePack;

namespace Data;

/// <summary>Buys an item product.</summary>
[MessagePackObject]
public sealed record ShopBuyRequest : RequestBase, IEndpoint<ShopBuyResponse>
{
    public static string ApiPath => "shop/buy";

    [Key("shop_item_id")] public int ShopItemId { get; set; }
    [Key("purchase")] public int Purchase { get; set; }
    [Key("is_sale")] public int IsSale { get; set; }
}

[MessagePackObject]
public sealed record ShopBuyResponse : ResponseBase;
