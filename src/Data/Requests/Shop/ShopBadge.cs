/*
 * Holds one date per tab as unparsed text, shared by the item, special and stone list replies;
 * each date may be null on its own.
 */
using MessagePack;

namespace Data;

/// <summary>The newest start date of each shop tab.</summary>
[MessagePackObject]
public sealed record ShopBadge
{
    [Key("shop_item_badge_target_start_at")] public string? ShopItemBadgeTargetStartAt { get; set; }
    [Key("shop_stone_badge_target_start_at")] public string? ShopStoneBadgeTargetStartAt { get; set; }
    [Key("shop_special_badge_target_start_at")] public string? ShopSpecialBadgeTargetStartAt { get; set; }
}
