/*
 * Names a level in one country's restaurant as a condition for opening another. Both countries
 * form the key, so one country can have several conditions.
 */
using MessagePack;

namespace Data;

/// <summary>A restaurant's level at which another country opens.</summary>
[MessagePackObject]
public sealed record RestaurantOpenConditionMaster
{
    [Key("open_country_id"), MasterKey] public int OpenCountryId { get; init; }
    [Key("condition_country_id"), MasterKey] public int ConditionCountryId { get; init; }
    [Key("level")] public int Level { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
