using MessagePack;

namespace Data;

/// <summary>A thing that an item product contains.</summary>
[MessagePackObject]
public sealed record ShopReward
{
    [Key("reward_object_type")] public int RewardObjectType { get; set; }
    [Key("reward_object_id")] public int RewardObjectId { get; set; }
    [Key("reward_quantity")] public int RewardQuantity { get; set; }
}
