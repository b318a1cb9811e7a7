namespace Restaurants;

/// <summary>The cells that a thing covers, all bounds included; left and bottom are never above right and top.</summary>
public readonly record struct RestaurantContentRect
{
    public RestaurantContentRect(int left, int right, int top, int bottom)
    {
        this.left = Math.Min(left, right);
        this.right = Math.Max(left, right);
        this.top = Math.Max(top, bottom);
        this.bottom = Math.Min(top, bottom);
    }

    public int left { get; }
    public int right { get; }
    public int top { get; }
    public int bottom { get; }

    /// <summary>The footprint of a piece of furniture on <paramref name="cell"/>, turned about that cell.</summary>
    public static RestaurantContentRect Footprint(Cell cell, RestaurantContentSize size, Direction direction) =>
        new RestaurantContentRect(cell.X, cell.X + size.width - 1, cell.Y + size.depth - 1, cell.Y).Turn(cell, direction);

    /// <summary>Turned about a cell, as furniture is: SW leaves it, SE swaps the axes, NW and NE point away from the viewer.</summary>
    public RestaurantContentRect Turn(Cell origin, Direction direction) => direction switch
    {
        Direction.NW => UpsideDown(origin),
        Direction.NE => UpsideDown(origin).Flip(origin),
        Direction.SE => Flip(origin),
        _ => this,
    };

    public bool Overlaps(RestaurantContentRect other) =>
        other.right >= left && right >= other.left && top >= other.bottom && other.top >= bottom;

    public bool IsInside(RestaurantContentRect outer) =>
        outer.right >= right && left >= outer.left && outer.top >= top && bottom >= outer.bottom;

    /// <summary>All covered cells, row by row.</summary>
    public IEnumerable<Cell> Cells()
    {
        for (int y = bottom; y <= top; y++)
            for (int x = left; x <= right; x++)
                yield return new(x, y);
    }

    RestaurantContentRect Flip(Cell o) => new(o.X + top - o.Y, o.X + bottom - o.Y, o.Y + left - o.X, o.Y + right - o.X);

    RestaurantContentRect UpsideDown(Cell o) => new(o.X - (top - o.Y), o.X - (bottom - o.Y), o.Y - (left - o.X), o.Y - (right - o.X));
}
