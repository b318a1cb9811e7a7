/*
 * Sends an event id to event/token_list and gets back points, endless records and story ids in one
 * answer.
 */
using MessagePack;

namespace Data;

/// <summary>Tells how the player stands in an event.</summary>
[MessagePackObject]
public sealed record EventTokenListRequest : RequestBase, IEndpoint<EventTokenListResponse>
{
    public static string ApiPath => "event/token_list";

    [Key("event_id")] public int EventId { get; set; }
}

[MessagePackObject]
public sealed record EventTokenListResponse : ResponseBase<EventTokenListData>;

[MessagePackObject]
public sealed record EventTokenListData
{
    [Key("point")] public int Point { get; set; }
    /// <summary>
    /// Null unless filled, as is OpenStories, which differs from an empty array.
    /// </summary>
    [Key("su_event_endless")] public UserEventEndless[]? SuEventEndless { get; set; }
    [Key("open_stories")] public int[]? OpenStories { get; set; }
}
