/*
 * Names the thing given by object type and id together, with the quantity as a separate number.
 */
using MessagePack;

namespace Data;

/// <summary>A thing that an exchange gives.</summary>
[MessagePackObject]
public sealed record ExchangeReward
{
    [Key("reward_object_type")] public int RewardObjectType { get; set; }
    [Key("reward_object_id")] public long RewardObjectId { get; set; }
    [Key("reward_quantity")] public int RewardQuantity { get; set; }
}
