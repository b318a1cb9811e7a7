using MessagePack;

namespace Data;

/// <summary>A restaurant's level that a group of conditions asks for.</summary>
[MessagePackObject]
public sealed record RestaurantExpandConditionMaster
{
    [Key("expand_condition_id"), MasterKey] public int ExpandConditionId { get; init; }
    [Key("country_id"), MasterKey] public int CountryId { get; init; }
    [Key("level")] public int Level { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
