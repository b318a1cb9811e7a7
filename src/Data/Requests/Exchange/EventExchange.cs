using MessagePack;

namespace Data;

/// <summary>An event that has an exchange.</summary>
[MessagePackObject]
public sealed record EventExchange
{
    [Key("event_id")] public int EventId { get; set; }
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("end_at")] public string? EndAt { get; set; }
}
