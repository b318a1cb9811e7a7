namespace Studio.Boards;

/// <summary>
/// Fills a silhouette with tiles in up to three layers, symmetrical about the middle of the board. Of many tries it keeps the
/// one that stays playable: one that never narrows to a single free pair for long.
/// </summary>
static class LayoutMaker
{
    const int Width = 16, Height = 24, TileWidth = 2, TileHeight = 4, Tries = 40, Deals = 4;

    /// <param name="slots">How many tiles the board takes.</param>
    /// <param name="wholeTiles">Keeps every tile of the lowest layer on the raster of whole tiles, as a conveyor needs it.</param>
    public static FieldInfo? Make(Silhouette shape, int slots, int seed, bool wholeTiles)
    {
        var random = new Random(seed);
        FieldInfo? best = null;
        var bestScore = double.MinValue;
        for (var i = 0; i < Tries; i++)
        {
            if (Try(shape, slots, random, wholeTiles) is not { } stack) continue;
            var layout = Slot.Number(stack);
            var score = Rate(layout, slots, seed) + layout.CountZ();
            if (score > bestScore) (best, bestScore) = (layout, score);
        }
        return best;
    }

    static List<Slot>? Try(Silhouette shape, int slots, Random random, bool wholeTiles)
    {
        var layers = slots < 24 ? 2 : 3;
        var share = slots < 24 ? 0.8f : 0.42f + 0.33f * random.NextSingle();
        var shrink = random.Next(3) == 0 ? 1 : 1 - 0.3f * random.NextSingle();
        var wanted = (int)(slots * share);
        var offset = wholeTiles ? 0 : random.Next(2) * 2;
        var (scale, ground) = Enumerable.Range(0, 20).Select(step => 0.45f + step * 0.035f)
            .Select(scale => (Scale: scale, Tiles: Fill((x, y) => shape.Covers(x, y, scale), 0, offset, 0.5f, wholeTiles)))
            .MinBy(layer => Math.Abs(layer.Tiles.Count - wanted));
        if (ground.Count > slots) return null;

        var stack = new List<Slot>(ground);
        var below = ground;
        for (var z = 1; z < layers; z++)
        {
            var floor = Cover(below);
            scale *= shrink;
            var layer = Fill((x, y) => floor[x, y] && shape.Covers(x, y, scale), z, (offset + random.Next(2) * 2) % 4, 0.8f, false);
            stack.AddRange(layer);
            below = layer;
        }
        return Trim(stack, slots, random) ? stack : null;
    }

    /// <summary>Lays rows of tiles where the ground reaches at least so far below each.</summary>
    static List<Slot> Fill(Func<int, int, bool> ground, int z, int offset, float least, bool wholeTiles)
    {
        var tiles = new List<Slot>();
        for (var y = offset; y + TileHeight <= Height; y += TileHeight)
        {
            bool[] columns = [.. Enumerable.Range(0, Width / 2).Select(x => Enumerable.Range(y, TileHeight).Count(row => ground(x, row)) >= least * TileHeight)];
            for (var start = 0; start < columns.Length; start++)
            {
                if (!columns[start]) continue;
                var end = start;
                while (end < columns.Length && columns[end]) end++;
                AddRun(tiles, start, end, y, z, wholeTiles);
                start = end;
            }
        }
        return tiles;
    }

    /// <summary>Fills the columns from start to end, and their mirror image; a run that reaches the middle is one with it.</summary>
    static void AddRun(List<Slot> tiles, int start, int end, int y, int z, bool wholeTiles)
    {
        const int middle = Width / 2;
        if (end == middle)
        {
            var count = middle - start;
            if (wholeTiles) count -= count % 2;
            for (var i = 0; i < count; i++) tiles.Add(new(middle - count + i * TileWidth, y, z));
            return;
        }
        var half = (end - start) / TileWidth;
        var left = start + (end - start) % TileWidth;
        if (wholeTiles && left % 2 == 1) left--;
        for (var i = 0; i < half; i++)
        {
            tiles.Add(new(left + i * TileWidth, y, z));
            tiles.Add(new(Width - TileWidth - left - i * TileWidth, y, z));
        }
    }

    static bool[,] Cover(IEnumerable<Slot> tiles)
    {
        var cells = new bool[Width, Height];
        foreach (var tile in tiles)
            for (var x = 0; x < TileWidth; x++)
                for (var y = 0; y < TileHeight; y++)
                    cells[tile.X + x, tile.Y + y] = true;
        return cells;
    }

    /// <summary>Takes tiles and their mirror images off the top until the number is right.</summary>
    static bool Trim(List<Slot> stack, int slots, Random random)
    {
        while (stack.Count > slots)
        {
            var top = stack.Max(slot => slot.Z);
            if (top == 0) return false;
            var excess = stack.Count - slots;
            var groups = stack.Where(slot => slot.Z == top).GroupBy(slot => (Math.Abs(slot.X - 7), slot.Y)).Select(group => group.ToList()).ToList();
            var fitting = groups.Where(group => group.Count <= excess && (excess != 1 || group.Count == 1)).ToList();
            if (fitting.Count == 0) return false;
            var edge = fitting.OrderByDescending(group => Math.Abs(group[0].X - 7) + Math.Abs(group[0].Y - 10) + random.NextDouble() * 4).First();
            foreach (var slot in edge) stack.Remove(slot);
        }
        return stack.Count == slots;
    }

    /// <summary>How open the board stays while it is played: lost are boards that cannot be dealt, and long narrow passages.</summary>
    static double Rate(FieldInfo layout, int slots, int seed)
    {
        double score = 0;
        for (var deal = 0; deal < Deals; deal++)
        {
            var tiles = layout.CreateTiles(slots, 0);
            var result = Deal.Pair(tiles, new RandomUtil((uint)(seed + deal)));
            if (result.IsBlind) return -100;
            var pile = new Pile(tiles);
            var places = tiles.Select((tile, i) => (tile, i)).ToDictionary(pair => pair.tile, pair => pair.i);
            var narrow = 0;
            foreach (var pair in result.Pairs)
            {
                var free = Enumerable.Range(0, pile.Count).Count(pile.IsFree);
                if (free < 4 && pile.Remaining > 6) narrow++;
                pile.Take(places[pair.Tile1]);
                pile.Take(places[pair.Tile2]);
            }
            score -= narrow / (double)Deals;
        }
        return score;
    }
}
