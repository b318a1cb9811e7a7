namespace Data;

/// <summary>A strip of the board over which a belt conveyor runs, in cells.</summary>
public readonly record struct Strip(int X, int Y, int Width)
{
    public bool Carries(Tile tile) =>
        !tile.IsLine && tile.X < X + Width && tile.X + PuzzleConst.TILEWIDTH > X && tile.Overlaps(tile.X, Y);
}
