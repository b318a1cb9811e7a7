/*
 * Describes one ordinary order that a restaurant's level can bring. Unlike for special orders,
 * several rows may share a country and level, and FindByCountryIdAndLevel returns them all. The
 * dates are nullable strings that a reader has to parse.
 */
using MessagePack;

namespace Data;

/// <summary>An ordinary order that a restaurant's level can bring.</summary>
[MessagePackObject]
public sealed record MissionNormalMaster
{
    [Key("mission_id"), MasterKey] public int MissionId { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("detail")] public string? Detail { get; init; }
    [Key("character_id")] public int CharacterId { get; init; }
    [Key("country_id"), Ascending] public int CountryId { get; init; }
    [Key("level")] public int Level { get; init; }
    [Key("start_date")] public string? StartDate { get; init; }
    [Key("end_date")] public string? EndDate { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
