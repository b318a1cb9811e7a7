namespace Data;

/// <summary>
/// How tiles lie on and beside each other. Neighbours are found once; taking a tile only changes counts,
/// so whether a tile is free is known without a search.
/// </summary>
public sealed class Pile
{
    readonly int[][] below, leftOf, rightOf;      // the tiles to which each tile is a cover, a left or a right neighbour
    readonly int[] queue;                         // the waiting tiles, front first
    readonly bool[] queues;
    readonly int[] layers;
    readonly int[] covers, lefts, rights;         // untaken neighbours of each tile
    readonly bool[] taken;
    int queueFront;

    public Pile(IReadOnlyList<Tile> tiles)
    {
        Count = Remaining = tiles.Count;
        below = new int[Count][];
        leftOf = new int[Count][];
        rightOf = new int[Count][];
        covers = new int[Count];
        lefts = new int[Count];
        rights = new int[Count];
        taken = new bool[Count];
        queue = [.. Enumerable.Range(0, Count).Where(i => tiles[i].IsLine).OrderBy(i => tiles[i].Place.QueueOrder)];
        queues = [.. tiles.Select(tile => tile.IsLine)];
        layers = [.. tiles.Select(tile => tile.Z)];
        Waiting = queue.Length;

        // Every tile is compared with every other: plain numbers make that quick.
        var places = new (int X, int Y, int Z)[Count];
        for (var i = 0; i < Count; i++) places[i] = tiles[i].IsLine ? (0, int.MinValue / 2, 0) : (tiles[i].X, tiles[i].Y, tiles[i].Z);
        List<int> under = [], left = [], right = [];
        for (var i = 0; i < Count; i++)
        {
            under.Clear();
            left.Clear();
            right.Clear();
            var (x, y, z) = places[i];
            for (var j = 0; j < places.Length && !queues[i]; j++)
            {
                var other = places[j];
                if (Math.Abs(other.Y - y) >= PuzzleConst.TILEHEIGHT || other.Z > z || i == j) continue;
                var away = other.X - x;
                if (Math.Abs(away) < PuzzleConst.TILEWIDTH) under.Add(j);
                else if (other.Z != z) continue;
                else if (away == PuzzleConst.TILEWIDTH) left.Add(j);
                else if (away == -PuzzleConst.TILEWIDTH) right.Add(j);
            }
            (below[i], leftOf[i], rightOf[i]) = ([.. under], [.. left], [.. right]);
            Change(i, 1);
        }
        for (var i = 0; i < Count; i++)
            if (tiles[i].Acquired) Take(i);
    }

    Pile(Pile other)
    {
        (below, leftOf, rightOf, queue, queues, layers) = (other.below, other.leftOf, other.rightOf, other.queue, other.queues, other.layers);
        (covers, lefts, rights, taken) = ([.. other.covers], [.. other.lefts], [.. other.rights], [.. other.taken]);
        (Count, Remaining, Waiting, queueFront) = (other.Count, other.Remaining, other.Waiting, other.queueFront);
    }

    public int Count { get; }

    /// <summary>Tiles not taken yet, the waiting ones included.</summary>
    public int Remaining { get; private set; }

    /// <summary>Tiles that still wait in the queue.</summary>
    public int Waiting { get; private set; }

    /// <summary>The only tile of the queue that can be taken, -1 when the queue is empty.</summary>
    public int Front => Waiting == 0 ? -1 : queue[queueFront];

    /// <summary>The same tiles to play with, while these stay as they are.</summary>
    public Pile Copy() => new(this);

    public int Layer(int tile) => layers[tile];

    public bool IsTaken(int tile) => taken[tile];

    /// <summary>Nothing lies on it; a waiting tile must be the first.</summary>
    public bool IsUncovered(int tile) => !taken[tile] && covers[tile] == 0 && (!queues[tile] || tile == Front);

    /// <summary>Uncovered, and one long side is open.</summary>
    public bool IsFree(int tile) => IsUncovered(tile) && (lefts[tile] == 0 || rights[tile] == 0);

    public void Take(int tile)
    {
        if (taken[tile]) return;
        taken[tile] = true;
        Remaining--;
        Change(tile, -1);
        if (!queues[tile]) return;
        Waiting--;
        while (queueFront < queue.Length && taken[queue[queueFront]]) queueFront++;
    }

    public void PutBack(int tile)
    {
        if (!taken[tile]) return;
        taken[tile] = false;
        Remaining++;
        Change(tile, 1);
        if (!queues[tile]) return;
        Waiting++;
        queueFront = Math.Min(queueFront, Array.IndexOf(queue, tile));
    }

    void Change(int tile, int by)
    {
        foreach (var other in below[tile]) covers[other] += by;
        foreach (var other in leftOf[tile]) lefts[other] += by;
        foreach (var other in rightOf[tile]) rights[other] += by;
    }
}
