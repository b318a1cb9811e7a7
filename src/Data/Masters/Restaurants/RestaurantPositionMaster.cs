/*
 * Marks a fixed point in a country's restaurant at one level, with a type that tells its use.
 * RestaurantPositionMasterTable selects the points by country and level, then by type, and
 * furniture rows refer to them by PositionId.
 */
using MessagePack;

namespace Data;

/// <summary>A fixed point on a restaurant's floor.</summary>
[MessagePackObject]
public sealed record RestaurantPositionMaster
{
    [Key("position_id"), MasterKey] public int PositionId { get; init; }
    [Key("country_id")] public int CountryId { get; init; }
    [Key("level")] public int Level { get; init; }

    /// <summary>A <see cref="RestaurantPositionType"/>.</summary>
    [Key("type")] public int Type { get; init; }
    [Key("pos_x")] public int PosX { get; init; }
    [Key("pos_y")] public int PosY { get; init; }
    [Key("pos_z")] public int PosZ { get; init; }
    [Key("direction")] public int Direction { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>
    /// Joins the three stored coordinates into one Cell, unchanged.
    /// </summary>
    public Cell GetPosition() => new(PosX, PosY, PosZ);
}
