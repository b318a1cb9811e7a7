/*
 * Describes one product as plain data from the shop list. It holds the normal price, the sale
 * price and the sale flag side by side and computes nothing, so the reader picks the price.
 */
using MessagePack;

namespace Data;

/// <summary>An item product on sale.</summary>
[MessagePackObject]
public sealed record ShopItem
{
    [Key("shop_item_id")] public int ShopItemId { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("description")] public string? Description { get; set; }
    [Key("price")] public int Price { get; set; }
    [Key("shop_reward_list")] public ShopReward[]? ShopRewardList { get; set; }
    [Key("is_sale")] public int IsSale { get; set; }
    [Key("sale_price")] public int SalePrice { get; set; }
    /// <summary>
    /// Dates are kept as received text, so parse them before comparing, and allow for null.
    /// </summary>
    [Key("sale_end_at")] public string? SaleEndAt { get; set; }
    [Key("is_paid")] public int IsPaid { get; set; }
    [Key("bought_quantity")] public int BoughtQuantity { get; set; }
    [Key("limit_quantity")] public int LimitQuantity { get; set; }
    [Key("view_order")] public int ViewOrder { get; set; }
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("end_at")] public string? EndAt { get; set; }
}
