/*
 * Gives the reward side of an exchange as object type, id and quantity, joined to its
 * ExchangeProductMaster row by the shared exchange_id key.
 */
using MessagePack;

namespace Data;

/// <summary>What an exchanged product gives.</summary>
[MessagePackObject]
public sealed record ExchangeRewardMaster
{
    [Key("exchange_id"), MasterKey] public int ExchangeId { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public long RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
