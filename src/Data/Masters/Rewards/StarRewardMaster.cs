/*
 * Pairs a star total with its reward; the total itself is the key, so there is no separate id to
 * look a row up by.
 */
using MessagePack;

namespace Data;

/// <summary>What a total of stars brings.</summary>
[MessagePackObject]
public sealed record StarRewardMaster
{
    [Key("star"), MasterKey] public int Star { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public long RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
