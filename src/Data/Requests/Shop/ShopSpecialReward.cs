/*
 * Gives a content of a set as type, id and quantity; the id needs the type beside it to be read.
 */
using MessagePack;

namespace Data;

/// <summary>A thing that a set contains.</summary>
[MessagePackObject]
public sealed record ShopSpecialReward
{
    [Key("reward_object_type")] public int RewardObjectType { get; set; }
    [Key("reward_object_id")] public int RewardObjectId { get; set; }
    [Key("reward_quantity")] public int RewardQuantity { get; set; }
}
