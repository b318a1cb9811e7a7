using MessagePack;

namespace Data;

/// <summary>The points at which an event's story opens.</summary>
[MessagePackObject]
public sealed record EventStoryPointMaster
{
    [Key("id"), MasterKey] public int Id { get; init; }
    [Key("event_id")] public int EventId { get; init; }
    [Key("story_id")] public int StoryId { get; init; }

    /// <summary>0 marks the story of the first visit.</summary>
    [Key("quantity")] public int Quantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
