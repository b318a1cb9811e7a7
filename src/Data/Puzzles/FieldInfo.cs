namespace Data;

/// <summary>One place of a layout. A board of n tiles uses the places whose order is at most n.</summary>
public sealed record FieldData(int X, int Y, int Z, int Order, TileType Type = TileType.Normal);

/// <summary>The places on which the tiles of a stage may lie.</summary>
public sealed record FieldInfo(IReadOnlyList<FieldData> FieldList)
{
    public int CountZ() => FieldList.Count == 0 ? 0 : FieldList.Max(slot => slot.Z) + 1;

    /// <summary>New tiles for a board of so many, of which some wait in the queue: these come first.</summary>
    public List<Tile> CreateTiles(int count, int waiting)
    {
        List<Tile> tiles = [.. Enumerable.Range(1, waiting).Select(Tile.InQueue)];
        tiles.AddRange(FieldList.Where(slot => slot.Order <= count - waiting).Select(slot => new Tile(slot)));
        if (tiles.Count % 2 == 1) tiles.RemoveAt(tiles.Count - 1);      // a tile without a partner could never be taken
        return tiles;
    }
}
