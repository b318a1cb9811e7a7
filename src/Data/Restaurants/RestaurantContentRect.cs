namespace Data;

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

    public bool Contains(Cell cell) => left <= cell.X && cell.X <= right && bottom <= cell.Y && cell.Y <= top;

    public bool Overlaps(RestaurantContentRect other) =>
        other.right >= left && right >= other.left && top >= other.bottom && other.top >= bottom;

    public bool IsInside(RestaurantContentRect outer) =>
        outer.right >= right && left >= outer.left && outer.top >= top && bottom >= outer.bottom;

    /// <summary>All covered cells, row by row.</summary>
    public IEnumerable<Cell> Cells()
    {
        for (var y = bottom; y <= top; y++)
            for (var x = left; x <= right; x++)
                yield return new(x, y);
    }

    /// <summary>How many cells somebody passes who crosses this thing in a direction.</summary>
    public int GetOverlapCellCount(Direction otherDirection) => otherDirection switch
    {
        Direction.SW or Direction.NE => right - left + 1,
        Direction.NW or Direction.SE => top - bottom + 1,
        _ => 0,
    };

    /// <summary>From a cell at the edge of this thing, the one across it.</summary>
    public Cell GetStraddlePosition(Cell otherPosition, Direction otherDirection) =>
        otherPosition.Step(otherDirection, GetOverlapCellCount(otherDirection) + 1);

    /// <summary>Where the dish of a chair stands on this table: its first cell straight ahead, or the chair's own if there is none.</summary>
    public Cell GetTableImagePositionByChairData(Cell chairMassPosition, Direction chairDirection)
    {
        var (x, y, _) = chairMassPosition;
        bool isInRow = bottom <= y && y <= top, isInColumn = left <= x && x <= right;
        return chairDirection switch
        {
            Direction.SW when isInRow && left < x => new(Math.Min(right, x - 1), y),
            Direction.NE when isInRow && right > x => new(Math.Max(left, x + 1), y),
            Direction.NW when isInColumn && top > y => new(x, Math.Max(bottom, y + 1)),
            Direction.SE when isInColumn && bottom < y => new(x, Math.Min(top, y - 1)),
            _ => chairMassPosition,
        };
    }

    RestaurantContentRect Flip(Cell o) => new(o.X + top - o.Y, o.X + bottom - o.Y, o.Y + left - o.X, o.Y + right - o.X);

    RestaurantContentRect UpsideDown(Cell o) => new(o.X - (top - o.Y), o.X - (bottom - o.Y), o.Y - (left - o.X), o.Y - (right - o.X));
}
