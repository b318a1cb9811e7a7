/*
 * Measures Board against plain loops that ask each tile about the others. SetUp builds one layout
 * of three layers and two sets of tiles without any equal pair, one inside a Board and one in an
 * array, so that both judges have to search to the end. The dealing benchmarks share the layout
 * and a fixed seed, which makes each call repeat the same work. The results are returned so that
 * the work can't be optimised away.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Dealing and judging the largest board, beside the same work with every tile compared with every other.</summary>
public class DealBenchmarks
{
    static readonly int[] Foods = [.. Enumerable.Range(1, 40)];

    FieldInfo layout = null!;
    Board stuck = null!;
    Tile[] tiles = null!;
    int count;

    [GlobalSetup]
    public void SetUp()
    {
        // Each layer is set in by one in x and two in y at both ends: 9 * 8 + 8 * 7 + 7 * 6 = 170
        // slots. Halving and doubling the count keeps it even; here all 170 are used, for 85
        // pairs.
        var slots = new List<FieldData>();
        for (var z = 0; z < 3; z++)
            for (var x = z; x < 18 - z; x += 2)
                for (var y = 2 * z; y < 30 - 2 * z; y += 4)
                    slots.Add(new(x, y, z, slots.Count + 1));
        (layout, count) = (new(slots), slots.Count / 2 * 2);
        tiles = [.. layout.CreateTiles(count, 0)];
        for (var i = 0; i < tiles.Length; i++) tiles[i].TileID = i;
        stuck = new Board(new(1));
        stuck.Deal(layout, count, [.. Enumerable.Range(1, count)], new());
        // Gives each tile an ID of its own, since y and z stay below 100: x 16, y 28, z 0 becomes
        // 162800. With no two alike, FindPair can't stop early.
        foreach (var tile in stuck.Tiles) tile.TileID = tile.X * 10_000 + tile.Y * 100 + tile.Z;
    }

    [Benchmark]
    public int Deal() => new Board(new(7)).Deal(layout, count, Foods, new()).Pairs.Count;

    /// <summary>One attempt, which asks all tiles about all others again for each pair.</summary>
    [Benchmark]
    public int DealByComparing()
    {
        var left = layout.CreateTiles(count, 0);
        var random = new RandomUtil(7);
        var pairs = 0;
        while (left.Count > 1)
        {
            var free = left.Where(tile => IsFree(tile, left)).ToList();
            // A single free tile can't form a pair, so the attempt ends here and returns fewer
            // pairs than the board holds.
            if (free.Count < 2) break;
            left.Remove(Take(free, random));
            left.Remove(Take(free, random));
            pairs++;
        }
        return pairs;
    }

    /// <summary>A play of the rules alone: deals, then takes the first pair that is free until none is left.</summary>
    [Benchmark]
    public int Play()
    {
        var board = new Board(new(7));
        board.Deal(layout, count, Foods, new());
        while (board.FindPair() is { } pair) board.Take(pair.Tile1, pair.Tile2);
        // Above zero when the play got stuck with tiles left.
        return board.RemainingCount;
    }

    [Benchmark]
    public bool Judge() => stuck.FindPair() is null;

    [Benchmark]
    public bool JudgeByComparing()
    {
        // The IDs are compared last, so freedom is worked out again for each couple of different
        // tiles whose turn comes.
        foreach (var first in tiles)
            foreach (var second in tiles)
                if (first != second && IsFree(first, tiles) && IsFree(second, tiles) && first.TileID == second.TileID) return false;
        return true;
    }

    /// <summary>
    /// Removes the tile from the free list only, so that it isn't drawn twice; the caller takes it
    /// off the board.
    /// </summary>
    static Tile Take(List<Tile> free, RandomUtil random)
    {
        var index = random.Range(0, free.Count - 1);
        var tile = free[index];
        free.RemoveAt(index);
        return tile;
    }

    /// <summary>
    /// A tile is free when nothing on a higher layer overlaps it and at least one side is open. A
    /// neighbour closes a side when it is exactly one tile width away on the same layer and less
    /// than a tile height off in y, so half-shifted neighbours count too.
    /// </summary>
    static bool IsFree(Tile tile, IReadOnlyList<Tile> all)
    {
        bool left = false, right = false;
        foreach (var other in all)
        {
            if (other == tile) continue;
            if (other.Z > tile.Z && tile.Overlaps(other)) return false;
            if (other.Z != tile.Z || Math.Abs(other.Y - tile.Y) >= PuzzleConst.TILEHEIGHT) continue;
            left |= other.X == tile.X - PuzzleConst.TILEWIDTH;
            right |= other.X == tile.X + PuzzleConst.TILEWIDTH;
        }
        return !left || !right;
    }
}
