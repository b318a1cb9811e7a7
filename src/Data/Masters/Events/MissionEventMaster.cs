/*
 * Describes an order by its texts, stories and dates, under a key of two columns, MissionId and
 * then CharacterId.
 */
using MessagePack;

namespace Data;

/// <summary>An order of an event; read by nobody today.</summary>
[MessagePackObject]
public sealed record MissionEventMaster
{
    [Key("mission_id"), MasterKey] public int MissionId { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("detail")] public string? Detail { get; init; }
    /// <summary>
    /// Second part of the key, so it only decides between rows of equal MissionId: (1, 5) stands
    /// before (2, 1).
    /// </summary>
    [Key("character_id"), MasterKey] public int CharacterId { get; init; }
    [Key("start_story_id")] public int StartStoryId { get; init; }
    [Key("end_story_id")] public int EndStoryId { get; init; }
    [Key("start_date")] public string? StartDate { get; init; }
    [Key("end_date")] public string? EndDate { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
