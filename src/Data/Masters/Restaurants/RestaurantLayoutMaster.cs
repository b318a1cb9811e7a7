/*
 * Places one piece of furniture in a country's restaurant, with its cell and direction. LayoutId
 * identifies the placed piece and FurnitureId its kind, so the same kind can stand in several
 * places.
 */
using MessagePack;

namespace Data;

/// <summary>A piece of furniture in a restaurant of some level.</summary>
[MessagePackObject]
public sealed record RestaurantLayoutMaster
{
    [Key("layout_id"), MasterKey] public int LayoutId { get; init; }
    [Key("furniture_id")] public int FurnitureId { get; init; }
    /// <summary>
    /// Marked Ascending because it isn't the key, yet FindByCountryId selects by it; keep the rows
    /// in this order.
    /// </summary>
    [Key("country_id"), Ascending] public int CountryId { get; init; }
    [Key("level")] public int Level { get; init; }
    [Key("pos_x")] public int PosX { get; init; }
    [Key("pos_y")] public int PosY { get; init; }
    [Key("pos_z")] public int PosZ { get; init; }

    /// <summary>A <see cref="Direction"/>.</summary>
    [Key("direction")] public int Direction { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    public Cell GetPosition() => new(PosX, PosY, PosZ);
}
