namespace Data;

/// <summary>The pairs of a board, in an order in which they can be taken; a blind deal found no such order for all of them.</summary>
public sealed record Deal(IReadOnlyList<PairData> Pairs, bool IsBlind)
{
    const int MaxAttempts = 50;

    /// <summary>Pairs the places of tiles by playing them through: two that are free are taken, until none is left.</summary>
    public static Deal Pair(IReadOnlyList<Tile> tiles, RandomUtil random) => Pair(new Pile(tiles), tiles, random);

    internal static Deal Pair(Pile start, IReadOnlyList<Tile> tiles, RandomUtil random)
    {
        for (var attempt = 0; attempt < MaxAttempts; attempt++)
            if (TryPair(start.Copy(), random, pile => pile.Remaining == 0) is { } order) return new(Named(order, tiles), false);

        var rest = start.Copy();
        var pairs = new List<(int, int)>();
        while (rest.Remaining > 1 && PickPair(rest, random) is { } pair) Take(rest, pair, pairs);
        int[] left = [.. Enumerable.Range(0, tiles.Count).Where(i => !rest.IsTaken(i))];
        pairs.AddRange(left.Chunk(2).Where(two => two.Length == 2).Select(two => (two[0], two[1])));
        return new(Named(pairs, tiles), true);
    }

    /// <summary>Gives each pair a food in turn.</summary>
    public void GiveFoods(IReadOnlyList<int> foods)
    {
        if (foods.Count == 0) return;
        for (var i = 0; i < Pairs.Count; i++)
            Pairs[i].Tile1.TileID = Pairs[i].Tile2.TileID = foods[i % foods.Count];
    }

    /// <summary>An order of pairs that leads to the wanted end, or null when this try got stuck.</summary>
    internal static List<(int, int)>? TryPair(Pile pile, RandomUtil random, Func<Pile, bool> ends)
    {
        var pairs = new List<(int, int)>(pile.Remaining / 2);
        while (!ends(pile))
        {
            if (PickPair(pile, random) is not { } pair) return null;
            Take(pile, pair, pairs);
        }
        return pairs;
    }

    static void Take(Pile pile, (int First, int Second) pair, List<(int, int)> pairs)
    {
        pile.Take(pair.First);
        pile.Take(pair.Second);
        pairs.Add(pair);
    }

    static (int First, int Second)? PickPair(Pile pile, RandomUtil random)
    {
        Span<int> free = stackalloc int[pile.Count];
        var count = 0;
        for (var i = 0; i < pile.Count; i++)
            if (pile.IsFree(i)) free[count++] = i;
        if (count < 2) return null;

        // Two waiting tiles never pair, for only the front one can be tapped. Once as many wait as lie on the board, each pair needs it.
        var onBoard = pile.Remaining - pile.Waiting;
        if (pile.Waiting > onBoard) return null;
        var first = pile.Waiting == onBoard ? free[..count].IndexOf(pile.Front)
            : count == 3 ? Highest(pile, free[..count]) ?? random.Range(0, count - 1)
            : random.Range(0, count - 1);
        var second = random.Range(0, count - 2);
        return (free[first], free[second < first ? second : second + 1]);
    }

    /// <summary>With three tiles free, the one that lies highest goes first: left for later it would often lie alone.</summary>
    static int? Highest(Pile pile, ReadOnlySpan<int> free)
    {
        var best = 0;
        for (var i = 1; i < free.Length; i++)
            if (pile.Layer(free[i]) > pile.Layer(free[best])) best = i;
        return pile.Layer(free[best]) > 0 ? best : null;
    }

    static PairData[] Named(IEnumerable<(int First, int Second)> pairs, IReadOnlyList<Tile> tiles) =>
        [.. pairs.Select(pair => new PairData(tiles[pair.First], tiles[pair.Second]))];
}
