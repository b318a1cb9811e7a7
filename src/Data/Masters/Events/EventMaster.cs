using MessagePack;

namespace Data;

/// <summary>An event.</summary>
[MessagePackObject]
public sealed record EventMaster
{
    [Key("event_id"), MasterKey] public int EventId { get; init; }
    [Key("name")] public string? Name { get; init; }

    /// <summary>An <see cref="EventType"/>.</summary>
    [Key("event_type")] public int EventType { get; init; }
    [Key("token_id")] public int TokenId { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }

    /// <summary>Until then the event is shown, though it may have ended.</summary>
    [Key("display_end_at")] public string? DisplayEndAt { get; init; }
    [Key("ad_token")] public string? AdToken { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
