/*
 * Describes one piece of a composite furniture by offset and size; the rows that share a
 * FurnitureId make up the whole.
 */
using MessagePack;

namespace Data;

/// <summary>A piece of a furniture that consists of several.</summary>
[MessagePackObject]
public sealed record FurnitureGroupMaster
{
    /// <summary>
    /// A long, unlike the other ids of the record, so don't narrow it to int when passing it on.
    /// </summary>
    [Key("furniture_group_id"), MasterKey] public long FurnitureGroupId { get; init; }
    /// <summary>
    /// Second key column and marked Ascending as well; FindByFurnitureId selects by this column
    /// alone.
    /// </summary>
    [Key("furniture_id"), MasterKey, Ascending] public int FurnitureId { get; init; }
    [Key("offset_x")] public int OffsetX { get; init; }
    [Key("offset_y")] public int OffsetY { get; init; }
    [Key("offset_z")] public int OffsetZ { get; init; }
    [Key("width")] public int Width { get; init; }
    [Key("height")] public int Height { get; init; }
    [Key("depth")] public int Depth { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    public Cell GetOffSetPosition() => new(OffsetX, OffsetY, OffsetZ);
}
