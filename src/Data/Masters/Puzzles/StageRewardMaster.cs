using MessagePack;

namespace Data;

/// <summary>What clearing a stage brings.</summary>
[MessagePackObject]
public sealed record StageRewardMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("country_id")] public int CountryId { get; init; }
    [Key("stage_id"), Ascending] public int StageId { get; init; }

    /// <summary>1 on the first clear, 2 on every clear, 3 on a finish in combo fever.</summary>
    [Key("reward_type")] public int RewardType { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public int RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
