/*
 * Describes a crystal pack as an immutable row, with separate numbers for free and purchased
 * crystals, a price and a tax. It implements IProduct but not IDiscounted, so IsSale is only a
 * flag here: no sale price or sale period comes with it.
 */
using MessagePack;

namespace Data;

/// <summary>A pack of crystals.</summary>
[MessagePackObject]
public sealed record ShopStoneMaster : IProduct
{
    [Key("shop_stone_id"), MasterKey] public int ShopStoneId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("platform_type")] public int PlatformType { get; init; }

    /// <summary>The pack's name in the store.</summary>
    [Key("payment_id")] public string? PaymentId { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("price")] public int Price { get; init; }
    [Key("tax")] public int Tax { get; init; }
    [Key("stone_free")] public int StoneFree { get; init; }
    [Key("stone_purchase")] public int StonePurchase { get; init; }

    /// <summary>0 is no limit.</summary>
    [Key("limit_quantity")] public int LimitQuantity { get; init; }
    [Key("is_sale")] public int IsSale { get; init; }
    [Key("view_order")] public int ViewOrder { get; init; }
    [Key("is_enable")] public int IsEnable { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>
    /// Shop and Id are reachable through the interface only; on the record itself the id is
    /// ShopStoneId.
    /// </summary>
    ShopType IProduct.Shop => ShopType.Stone;
    int IProduct.Id => ShopStoneId;
}
