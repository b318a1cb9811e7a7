/*
 * Describes one special product, with prices, limits and dates as plain data. One type covers both
 * kinds of product: contents of a set use ShopSpecialReward entries, those of a subscription use
 * ShopSubscription entries.
 */
using MessagePack;

namespace Data;

/// <summary>A set or a subscription on sale.</summary>
[MessagePackObject]
public sealed record ShopSpecial
{
    [Key("shop_special_id")] public int ShopSpecialId { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("description")] public string? Description { get; set; }
    [Key("product_type")] public int ProductType { get; set; }
    [Key("price")] public int Price { get; set; }
    /// <summary>
    /// This array and the next are nullable independently, so a reader must check each before
    /// looping.
    /// </summary>
    [Key("shop_special_reward_list")] public ShopSpecialReward[]? ShopSpecialRewardList { get; set; }
    [Key("shop_subscription")] public ShopSubscription[]? ShopSubscription { get; set; }
    [Key("is_sale")] public int IsSale { get; set; }
    [Key("sale_price")] public int SalePrice { get; set; }
    [Key("sale_end_at")] public string? SaleEndAt { get; set; }
    [Key("is_paid")] public int IsPaid { get; set; }
    [Key("bought_quantity")] public int BoughtQuantity { get; set; }
    [Key("limit_quantity")] public int LimitQuantity { get; set; }
    [Key("can_buy")] public int CanBuy { get; set; }
    /// <summary>
    /// A date in text form, separate from the limit on quantity and from the sale's and the
    /// product's own end dates.
    /// </summary>
    [Key("limit_at")] public string? LimitAt { get; set; }
    [Key("view_order")] public int ViewOrder { get; set; }
    [Key("period_type")] public int PeriodType { get; set; }
    [Key("period")] public int Period { get; set; }
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("end_at")] public string? EndAt { get; set; }
}
