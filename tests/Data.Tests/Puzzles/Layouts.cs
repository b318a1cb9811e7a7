namespace Data.Tests;

/// <summary>Layouts made by chance: rows of tiles, some half a tile off, with up to two layers on top.</summary>
static class Layouts
{
    public static FieldInfo Random(RandomUtil random, int count)
    {
        var slots = new List<FieldData>();
        for (var z = 0; z < PuzzleConst.TILE_Z_MAX && slots.Count < count; z++)
            for (var row = 0; row < 5; row++)
            {
                var shift = random.Range(0, 1);
                for (var column = 0; column < 7; column++)
                {
                    var (x, y) = (2 * column + shift, 4 * row + (z == 1 ? 2 : 0));
                    var stands = z == 0 || slots.Any(slot => slot.Z == z - 1 && Math.Abs(slot.X - x) < 2 && Math.Abs(slot.Y - y) < 4);
                    if (stands && slots.Count < count && random.Range(0, 9) < 8) slots.Add(new(x, y, z, slots.Count + 1));
                }
            }
        return new(slots);
    }

    /// <summary>The rule as a player would say it: nothing on the tile, and nobody on at least one of its long sides.</summary>
    public static bool IsFree(Tile tile, IEnumerable<Tile> board)
    {
        var others = board.Where(other => other != tile && !other.IsLine).ToArray();
        if (tile.IsLine) return true;
        if (others.Any(other => other.Z >= tile.Z && Math.Abs(other.X - tile.X) < 2 && Math.Abs(other.Y - tile.Y) < 4)) return false;
        bool Closed(int side) => others.Any(other => other.Z == tile.Z && other.X == tile.X + side && Math.Abs(other.Y - tile.Y) < 4);
        return !Closed(-2) || !Closed(2);
    }
}
