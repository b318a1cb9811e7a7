/*
 * Describes one kind of exchange token as an immutable row, with its texts and a period kept as
 * text.
 */
using MessagePack;

namespace Data;

/// <summary>A kind of exchange token.</summary>
[MessagePackObject]
public sealed record TokenMaster
{
    [Key("token_id"), MasterKey] public int TokenId { get; init; }

    /// <summary>A <see cref="TokenType"/>.</summary>
    [Key("type")] public int Type { get; init; }
    /// <summary>
    /// TryFindByEventId looks rows up by this value; it need not be unique, and the first row of a
    /// run wins.
    /// </summary>
    [Key("event_id"), Ascending] public int EventId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
