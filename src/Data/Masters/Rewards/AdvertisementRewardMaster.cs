using MessagePack;

namespace Data;

/// <summary>A gift that a watched video can bring.</summary>
[MessagePackObject]
public sealed record AdvertisementRewardMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public int RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }

    /// <summary>The weight of the row in the draw.</summary>
    [Key("rate")] public int Rate { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
