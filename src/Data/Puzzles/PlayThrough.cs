namespace Data;

/// <summary>Searches for ways to clear a board by playing it.</summary>
static class PlayThrough
{
    const int Tries = 50;
    const int FullSearchMax = 14;

    /// <summary>
    /// An order of pairs of places that clears the board whatever lies on them; failing that, one after which a gimmick
    /// carries the rest away. Null when there is neither.
    /// </summary>
    public static IReadOnlyList<(int First, int Second)>? FindOrder(Pile start, IReadOnlyList<Tile> tiles, IReadOnlyList<Strip> strips, RandomUtil random)
    {
        var conveyed = Enumerable.Range(0, start.Count)
            .Where(i => !start.IsTaken(i) && strips.Any(strip => strip.Carries(tiles[i]))).ToArray();
        bool Cleared(Pile pile) => pile.Remaining == 0;
        bool Carried(Pile pile) => Cleared(pile) || start.Waiting > 0 && pile.Waiting == 0
            || conveyed.Length > 0 && Array.TrueForAll(conveyed, pile.IsTaken);

        foreach (var ends in new Func<Pile, bool>[] { Cleared, Carried })
        {
            for (var i = 0; i < Tries; i++)
                if (Deal.TryPair(start.Copy(), random, ends) is { } order) return order;
            if (start.Remaining <= FullSearchMax && SearchAll(start, ends) is { } found) return found;
        }

        var birds = tiles.Count(tile => !tile.Acquired && tile.TileType == TileType.PelloWind);
        return birds > 1 && Pairs(start).Select(pair => ((int, int)?)pair).FirstOrDefault() is { } first ? [first] : null;
    }

    /// <summary>Whether random players clear the board as it lies, or reach a gimmick that does, in one of so many tries.</summary>
    public static bool CanClear(Pile start, IReadOnlyList<Tile> tiles, RandomUtil random, int tries)
    {
        for (var i = 0; i < tries; i++)
            if (Play(start.Copy())) return true;
        return false;

        bool Play(Pile pile)
        {
            while (pile.Remaining > 0)
            {
                if (PickPair(pile) is not { } pair) return false;
                if (tiles[pair.First].TileType == TileType.PelloWind) return true;
                pile.Take(pair.First);
                pile.Take(pair.Second);
                if (start.Waiting > 0 && pile.Waiting == 0) return true;
            }
            return true;
        }

        (int First, int Second)? PickPair(Pile pile)
        {
            var shift = random.Range(0, pile.Count - 1);
            for (var i = 0; i < pile.Count; i++)
            {
                var first = (i + shift) % pile.Count;
                if (!pile.IsFree(first)) continue;
                for (var second = 0; second < pile.Count; second++)
                    if (second != first && tiles[second].TileID == tiles[first].TileID && pile.IsFree(second)) return (first, second);
            }
            return null;
        }
    }

    static List<(int, int)>? SearchAll(Pile start, Func<Pile, bool> ends)
    {
        int[] left = [.. Enumerable.Range(0, start.Count).Where(i => !start.IsTaken(i))];
        var order = new List<(int, int)>();
        var dead = new HashSet<int>();
        return Search(start.Copy(), 0) ? order : null;

        bool Search(Pile pile, int taken)
        {
            if (ends(pile)) return true;
            if (!dead.Add(taken)) return false;
            foreach (var (first, second) in Pairs(pile).ToArray())
            {
                pile.Take(first);
                pile.Take(second);
                order.Add((first, second));
                if (Search(pile, taken | 1 << Array.IndexOf(left, first) | 1 << Array.IndexOf(left, second))) return true;
                order.RemoveAt(order.Count - 1);
                pile.PutBack(first);
                pile.PutBack(second);
            }
            return false;
        }
    }

    static IEnumerable<(int, int)> Pairs(Pile pile) =>
        from first in Enumerable.Range(0, pile.Count)
        where pile.IsFree(first)
        from second in Enumerable.Range(first + 1, pile.Count - first - 1)
        where pile.IsFree(second)
        select (first, second);
}
