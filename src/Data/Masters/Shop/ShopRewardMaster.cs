/*
 * Lists one content of an item product by object type, id and quantity; rows have a key of their
 * own, so several can share a ShopItemId.
 */
using MessagePack;

namespace Data;

/// <summary>A thing that an item product contains.</summary>
[MessagePackObject]
public sealed record ShopRewardMaster
{
    [Key("shop_reward_id"), MasterKey] public int ShopRewardId { get; init; }
    [Key("shop_item_id")] public int ShopItemId { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public int RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
