namespace Data;

/// <summary>A cell of the floor; z counts height levels above it.</summary>
public readonly record struct Cell(int X, int Y, int Z = 0)
{
    public static Cell operator +(Cell a, Cell b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Cell operator -(Cell a, Cell b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    /// <summary>The cell <paramref name="steps"/> cells away in that direction.</summary>
    public Cell Step(Direction direction, int steps = 1) => direction switch
    {
        Direction.SW => this with { X = X - steps },
        Direction.NW => this with { Y = Y + steps },
        Direction.NE => this with { X = X + steps },
        Direction.SE => this with { Y = Y - steps },
        _ => this,
    };
}
