/*
 * Places a story in an event as an immutable row; unlike in StoryMaster, StoryId is not the key
 * here, so one story number may occur under several events.
 */
using MessagePack;

namespace Data;

/// <summary>A story of an event.</summary>
[MessagePackObject]
public sealed record EventStoryMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("event_id")] public int EventId { get; init; }
    [Key("story_id")] public int StoryId { get; init; }
    [Key("header_text")] public string? HeaderText { get; init; }
    [Key("title")] public string? Title { get; init; }
    [Key("character_id")] public int CharacterId { get; init; }
    [Key("performer_file")] public string? PerformerFile { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
