/*
 * Describes a special product as an immutable row with a normal price, a sale price with its own
 * period, a limit and an enabled flag. Its contents are ShopSpecialRewardMaster rows and a
 * subscription's term is a ShopSubscriptionMaster row, both joined by ShopSpecialId.
 */
using MessagePack;

namespace Data;

/// <summary>A set or a subscription.</summary>
[MessagePackObject]
public sealed record ShopSpecialMaster : IDiscounted
{
    [Key("shop_special_id"), MasterKey] public int ShopSpecialId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }

    /// <summary>A <see cref="SpecialProductType"/>.</summary>
    [Key("product_type")] public int ProductType { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("price")] public int Price { get; init; }

    /// <summary>0 is no limit.</summary>
    [Key("limit_quantity")] public int LimitQuantity { get; init; }
    [Key("sale_price")] public int SalePrice { get; init; }
    [Key("sale_start_at")] public string? SaleStartAt { get; init; }
    [Key("sale_end_at")] public string? SaleEndAt { get; init; }

    /// <summary>Above 0, only bought crystals pay.</summary>
    [Key("is_paid")] public int IsPaid { get; init; }
    [Key("view_order")] public int ViewOrder { get; init; }
    [Key("is_enable")] public int IsEnable { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>
    /// Seen through IProduct, an id needs Shop beside it, since a special product and a crystal
    /// pack may bear the same number.
    /// </summary>
    ShopType IProduct.Shop => ShopType.Special;
    int IProduct.Id => ShopSpecialId;
}
