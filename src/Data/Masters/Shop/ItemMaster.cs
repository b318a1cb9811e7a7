/*
 * Describes one item as an immutable row keyed by item_id, with its texts, a type number and a
 * period whose start and end are kept as unparsed text.
 */
using MessagePack;

namespace Data;

/// <summary>An item.</summary>
[MessagePackObject]
public sealed record ItemMaster
{
    [Key("item_id"), MasterKey] public int ItemId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }

    /// <summary>100 to 130 are the items of the puzzle.</summary>
    [Key("type")] public int Type { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
