namespace Data;

/// <summary>The size of a thing on the floor in cells: width along x, depth along y, height upwards.</summary>
public readonly record struct RestaurantContentSize(int width, int height, int depth)
{
    /// <summary>One walks over rugs.</summary>
    public bool IsObstacle => height > 0;

    public int Area => width * depth;

    /// <summary>From a thing's own cell to the middle of the cells that it covers.</summary>
    public Cell CalculateRoomItemOffset() => new(Math.Max(0, width - 1) / 2, Math.Max(0, depth - 1) / 2);
}
