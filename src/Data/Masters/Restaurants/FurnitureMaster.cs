/*
 * Describes a kind of furniture by size, offset and behaviour; where a piece stands is kept in
 * RestaurantLayoutMaster, which refers to it by FurnitureId. When ContentType is 1, the single
 * pieces are the FurnitureGroupMaster rows with the same FurnitureId. Type and AnimationType are
 * enum numbers that a reader has to cast.
 */
using MessagePack;

namespace Data;

/// <summary>A kind of furniture.</summary>
[MessagePackObject]
public sealed record FurnitureMaster
{
    [Key("furniture_id"), MasterKey] public int FurnitureId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("width")] public int Width { get; init; }
    [Key("height")] public int Height { get; init; }
    [Key("depth")] public int Depth { get; init; }

    /// <summary>1 for a furniture that consists of several pieces.</summary>
    [Key("content_type")] public int ContentType { get; init; }
    /// <summary>
    /// No method here joins the three offsets into a Cell, as FurnitureGroupMaster does, so a
    /// caller combines them itself.
    /// </summary>
    [Key("offset_x")] public int OffsetX { get; init; }
    [Key("offset_y")] public int OffsetY { get; init; }
    [Key("offset_z")] public int OffsetZ { get; init; }

    /// <summary>A <see cref="FurnitureType"/>.</summary>
    [Key("type")] public int Type { get; init; }

    /// <summary>A <see cref="FurnitureAnimationType"/>.</summary>
    [Key("animation_type")] public int AnimationType { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
