/*
 * Describes one crystal product as plain data from the stone list. Free and purchased crystals are
 * counted in separate fields, so the full amount is their sum: 10 free and 50 purchased make 60.
 */
using MessagePack;

namespace Data;

/// <summary>A crystal product on sale.</summary>
[MessagePackObject]
public sealed record ShopStone
{
    [Key("shop_stone_id")] public int ShopStoneId { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("description")] public string? Description { get; set; }
    [Key("payment_id")] public string? PaymentId { get; set; }
    [Key("price")] public int Price { get; set; }
    [Key("stone_free")] public int StoneFree { get; set; }
    [Key("stone_purchase")] public int StonePurchase { get; set; }
    /// <summary>
    /// A flag only; this record has no sale price beside it, unlike ShopItem.
    /// </summary>
    [Key("is_sale")] public int IsSale { get; set; }
    [Key("bought_quantity")] public int BoughtQuantity { get; set; }
    [Key("limit_quantity")] public int LimitQuantity { get; set; }
    [Key("view_order")] public int ViewOrder { get; set; }
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("end_at")] public string? EndAt { get; set; }
}
