/*
 * Describes the special order tied to a country's restaurant at one level, with the fund that
 * opens it and story ids for its start and end. MissionId is the key, while lookups go by
 * CountryId and then Level.
 */
using MessagePack;

namespace Data;

/// <summary>The special order of a restaurant's level.</summary>
[MessagePackObject]
public sealed record MissionKeyMaster
{
    [Key("mission_id"), MasterKey] public int MissionId { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("detail")] public string? Detail { get; init; }
    [Key("character_id")] public int CharacterId { get; init; }
    [Key("country_id"), Ascending] public int CountryId { get; init; }
    /// <summary>
    /// Keep one row per country and level: FindByCountryIdAndLevel returns the first match, so a
    /// second would go unseen.
    /// </summary>
    [Key("level")] public int Level { get; init; }

    /// <summary>The fund that opens the order.</summary>
    [Key("fund")] public int Fund { get; init; }
    [Key("start_story_id")] public int StartStoryId { get; init; }
    [Key("end_story_id")] public int EndStoryId { get; init; }
    /// <summary>
    /// The dates are nullable strings, so a reader has to parse them and cope with null.
    /// </summary>
    [Key("start_date")] public string? StartDate { get; init; }
    [Key("end_date")] public string? EndDate { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
