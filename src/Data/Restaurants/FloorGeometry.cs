using System.Numerics;

namespace Data;

/// <summary>Where the cells of the isometric floor lie in the world, seen from the near corner of cell (0, 0).</summary>
public static class FloorGeometry
{
    /// <summary>Cells along one side of the floor.</summary>
    public const int Size = 40;

    public const float CellWidth = 0.5f;
    public const float CellHeight = 0.25f;

    /// <summary>How much higher a height level is drawn.</summary>
    public const float LevelHeight = 0.125f;

    /// <summary>The centre of a cell, without its height level.</summary>
    public static Vector2 ToWorld(Cell cell) =>
        new((cell.X - cell.Y) * CellWidth / 2, (cell.X + cell.Y + 1) * CellHeight / 2);

    /// <summary>The centre of a cell at its height level.</summary>
    public static Vector2 ToWorldWithHeight(Cell cell) => ToWorld(cell) + new Vector2(0, cell.Z * LevelHeight);

    /// <summary>The cell under a point of the floor.</summary>
    public static Cell ToCell(Vector2 world)
    {
        var (across, up) = (world.X / (CellWidth / 2), world.Y / (CellHeight / 2));
        return new((int)MathF.Floor((up + across) / 2), (int)MathF.Floor((up - across) / 2));
    }

    public static bool Contains(Cell cell) => cell is { X: >= 0 and < Size, Y: >= 0 and < Size };
}
