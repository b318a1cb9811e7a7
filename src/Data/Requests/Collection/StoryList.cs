/*
 * Asks story/list without a field of its own and gets back two separate id arrays, for stories and
 * for event stories.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the stories open to the player.</summary>
[MessagePackObject]
public sealed record StoryListRequest : RequestBase, IEndpoint<StoryListResponse>
{
    public static string ApiPath => "story/list";
}

[MessagePackObject]
public sealed record StoryListResponse : ResponseBase<StoryListData>;

[MessagePackObject]
public sealed record StoryListData
{
    /// <summary>
    /// Null unless filled, so check before looping.
    /// </summary>
    [Key("story_ids")] public int[]? StoryIds { get; set; }
    [Key("event_story_ids")] public int[]? EventStoryIds { get; set; }
}
