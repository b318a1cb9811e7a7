namespace Data;

/// <summary>Where a tile lies: its cell and layer, or its place in the queue, counted from 1.</summary>
public readonly record struct Place(int X, int Y, int Z, int QueueOrder = 0)
{
    public bool IsLine => QueueOrder > 0;
}

/// <summary>One tile of a play: where it lies, what it shows, and the marks that play puts on it.</summary>
public sealed class Tile(Place place, TileType type = TileType.Normal)
{
    const int TILE_SORT_ORDER = 100;

    public Tile(int x, int y, int z) : this(new Place(x, y, z)) { }

    public Tile(FieldData slot) : this(new Place(slot.X, slot.Y, slot.Z), slot.Type) { }

    /// <summary>A tile that waits in the queue, at a place counted from 1.</summary>
    public static Tile InQueue(int order) => new(new Place(-5, -5, 0, order), TileType.Line);

    public Place Place { get; private set; } = place;
    public int X => Place.X;
    public int Y => Place.Y;
    public int Z => Place.Z;

    /// <summary>The food it shows.</summary>
    public int TileID { get; internal set; }

    public TileType TileType { get; internal set; } = type;

    /// <summary>Taken off the board.</summary>
    public bool Acquired { get; internal set; }

    /// <summary>It belongs to the pair that a hint shows.</summary>
    public bool IsHint { get; internal set; }

    /// <summary>The food box has counted it.</summary>
    public bool IsUseFoodBox { get; internal set; }

    public bool IsLine => Place.IsLine;

    /// <summary>Drawing order: layers above each other, on a layer the right and lower tile over its neighbours.</summary>
    public int SortValue => IsLine ? Place.QueueOrder : TILE_SORT_ORDER * Z + 4 * X - Y + 116;

    /// <summary>Whether it would lie over or under a tile at this place, on any layer.</summary>
    public bool Overlaps(int x, int y) =>
        Math.Abs(X - x) < PuzzleConst.TILEWIDTH && Math.Abs(Y - y) < PuzzleConst.TILEHEIGHT;

    public bool Overlaps(Tile other) => Overlaps(other.X, other.Y);

    /// <summary>Whether it closes the side of a tile that lies so many tiles away.</summary>
    internal bool IsBeside(Tile other, int side) =>
        Z == other.Z && X == other.X + side * PuzzleConst.TILEWIDTH && Math.Abs(Y - other.Y) < PuzzleConst.TILEHEIGHT;

    /// <summary>Moves with its food. Who comes into the queue becomes one of its tiles, who leaves it is a plain or a bird's tile again.</summary>
    internal void MoveTo(Place place)
    {
        if (place.IsLine) TileType = TileType.Line;
        else if (IsLine) TileType = TileID == PuzzleConst.PELLOWIND_TILE_ID ? TileType.PelloWind : TileType.Normal;
        Place = place;
    }

    internal void Lift(int layers) => Place = Place with { Z = Z + layers };

    internal void ExchangePlace(Tile other)
    {
        var place = Place;
        MoveTo(other.Place);
        other.MoveTo(place);
    }
}
