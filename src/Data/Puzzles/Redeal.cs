namespace Data;

/// <summary>Hands the tiles that are left to pairs of places: whoever takes the places in this order meets one food after the other.</summary>
sealed class Redeal
{
    readonly List<(Place First, Place Second)> open = [];
    readonly Dictionary<int, List<Tile>> foods;
    readonly bool isComplete;

    public Redeal(IReadOnlyList<Tile> tiles, IReadOnlyList<(int First, int Second)> order)
    {
        Tile[] left = [.. tiles.Where(tile => !tile.Acquired)];
        foods = left.GroupBy(tile => tile.TileID).ToDictionary(food => food.Key, food => food.ToList());
        isComplete = 2 * order.Count >= left.Length - 1;
        open.AddRange(order.Select(pair => (tiles[pair.First].Place, tiles[pair.Second].Place)));
        var ordered = order.SelectMany(pair => new[] { tiles[pair.First], tiles[pair.Second] }).ToHashSet();
        open.AddRange(left.Where(tile => !ordered.Contains(tile)).Chunk(2).Where(two => two.Length == 2).Select(two => (two[0].Place, two[1].Place)));
        Waiting = left.Where(tile => tile.IsLine).ToDictionary(tile => tile.Place);
    }

    Dictionary<Place, Tile> Waiting { get; }

    public void Run(RandomUtil random)
    {
        // Where only the birds can clear the board, they must come first.
        if (!isComplete && foods.ContainsKey(PuzzleConst.PELLOWIND_TILE_ID)) Give(open[0], PuzzleConst.PELLOWIND_TILE_ID);
        foreach (var pair in open.Where(pair => pair.First.IsLine || pair.Second.IsLine).ToArray()) KeepWaiting(pair);

        // A bird in the queue would lose its power, so queue places choose first and birds last.
        var places = random.Shuffle(open).OrderByDescending(pair => pair.First.IsLine || pair.Second.IsLine);
        var rest = new Queue<Tile>(random.Shuffle(foods.Values.Where(food => food.Count > 0))
            .OrderBy(food => food.Count % 2).ThenBy(food => food[0].TileID == PuzzleConst.PELLOWIND_TILE_ID).SelectMany(food => food));
        foreach (var (first, second) in places)
        {
            rest.Dequeue().MoveTo(first);
            rest.Dequeue().MoveTo(second);
        }
    }

    /// <summary>A waiting tile keeps its place while there is a partner for it.</summary>
    void KeepWaiting((Place First, Place Second) pair)
    {
        var (queue, board) = pair.First.IsLine ? pair : (pair.Second, pair.First);
        var tile = Waiting[queue];
        var same = foods[tile.TileID];
        if (!same.Contains(tile) || same.Find(other => other != tile && !other.IsLine) is not { } partner) return;
        same.Remove(tile);
        same.Remove(partner);
        partner.MoveTo(board);
        open.Remove(pair);
    }

    void Give((Place First, Place Second) pair, int food)
    {
        var same = foods[food];
        same[^1].MoveTo(pair.First);
        same[^2].MoveTo(pair.Second);
        same.RemoveRange(same.Count - 2, 2);
        open.Remove(pair);
    }
}
