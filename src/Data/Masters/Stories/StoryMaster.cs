/*
 * Describes a country's story as an immutable row keyed by StoryId itself; EventStoryMaster
 * carries the same texts, character and performer file but hangs on an event.
 */
using MessagePack;

namespace Data;

/// <summary>A story of a country.</summary>
[MessagePackObject]
public sealed record StoryMaster
{
    [Key("story_id"), MasterKey] public int StoryId { get; init; }
    [Key("country_id")] public int CountryId { get; init; }
    [Key("header_text")] public string? HeaderText { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("character_id")] public int CharacterId { get; init; }
    [Key("performer_file")] public string? PerformerFile { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
