/*
 * Ties a reward, given as object type, object id and quantity, to a day number of the login bonus
 * that LoginBonusId names, as one immutable row with its own key.
 */
using MessagePack;

namespace Data;

/// <summary>What a day of a login campaign brings.</summary>
[MessagePackObject]
public sealed record LoginBonusRewardMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("login_bonus_id")] public int LoginBonusId { get; init; }
    [Key("days")] public int Days { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public int RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
