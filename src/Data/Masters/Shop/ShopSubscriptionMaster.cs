/*
 * States a subscription's term as the number Period, to be read together with PeriodType, and
 * joins it to its ShopSpecialMaster product by ShopSpecialId.
 */
using MessagePack;

namespace Data;

/// <summary>The term of a subscription.</summary>
[MessagePackObject]
public sealed record ShopSubscriptionMaster
{
    [Key("shop_subscription_id"), MasterKey] public int ShopSubscriptionId { get; init; }
    [Key("shop_special_id")] public int ShopSpecialId { get; init; }

    /// <summary>A <see cref="PeriodType"/>.</summary>
    [Key("period_type")] public int PeriodType { get; init; }
    [Key("period")] public int Period { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
