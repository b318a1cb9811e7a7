using MessagePack;

namespace Data;

/// <summary>Furniture that the staff at a position works with.</summary>
[MessagePackObject]
public sealed record RestaurantPositionsFurnitureMaster
{
    [Key("position_id"), MasterKey] public int PositionId { get; init; }
    [Key("index"), MasterKey] public int Index { get; init; }

    /// <summary>A <see cref="RestaurantPositionsFurnitureType"/>.</summary>
    [Key("type")] public int Type { get; init; }
    [Key("layout_id")] public int LayoutId { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
