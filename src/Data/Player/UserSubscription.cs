/*
 * Carries a subscription's times as unparsed text in a MessagePack map, so whoever compares them
 * must parse them first and allow for null.
 */
using MessagePack;

namespace Data;

/// <summary>A subscription the player has bought.</summary>
[MessagePackObject]
public sealed record UserSubscription
{
    [Key("shop_subscription_id")] public int ShopSubscriptionId { get; set; }
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("limit_at")] public string? LimitAt { get; set; }
    [Key("can_restart_at")] public string? CanRestartAt { get; set; }
    [Key("received_at")] public string? ReceivedAt { get; set; }
}
