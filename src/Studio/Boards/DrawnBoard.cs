namespace Studio.Boards;

/// <summary>A board laid by hand. Its layers stand side by side in the drawing, the lowest first; "[]" over "[]" is a tile.</summary>
sealed record DrawnBoard(string Key, IReadOnlyList<Slot> Tiles) : IShape
{
    const int Width = 16;

    public static DrawnBoard? Read(Drawing drawing)
    {
        string[][] lines = [.. drawing.Rows.Select(row => row.Split(' '))];
        var layers = lines[0].Length;
        if (lines.Any(line => line.Length != layers || line.Any(part => part.Length != Width || part.Replace("[]", "").Trim('.') != ""))) return null;

        var tiles = new List<Slot>();
        for (var z = 0; z < layers; z++)
            for (var x = 0; x < Width; x++)
                for (var line = 0; line < Drawing.Height; line++)
                {
                    if (lines[line][z][x] != '[') continue;
                    if (++line == Drawing.Height || lines[line][z][x] != '[') return null;
                    tiles.Add(new(x, (Drawing.Height - 1 - line) * 2, z));
                }
        return new(string.Concat(drawing.Rows), tiles);
    }

    public FieldInfo? Lay(int slots, int seed, bool wholeTiles) =>
        Tiles.Count == slots && !(wholeTiles && Tiles.Any(tile => tile.Z == 0 && (tile.X % PuzzleConst.TILEWIDTH != 0 || tile.Y % PuzzleConst.TILEHEIGHT != 0)))
            ? Slot.Number(Tiles) : null;
}
