using MessagePack;

namespace Data;

/// <summary>The conditions under which a restaurant may grow to a level.</summary>
[MessagePackObject]
public sealed record RestaurantExpandRestrictionMaster
{
    [Key("country_id"), MasterKey] public int CountryId { get; init; }

    /// <summary>The level to grow to.</summary>
    [Key("level"), MasterKey] public int Level { get; init; }
    [Key("expand_condition_id")] public int ExpandConditionId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
