namespace Data;

/// <summary>
/// The tiles of a play in the order of their making, taken ones too, and every operation that changes them.
/// A tile keeps its food when it moves, so whoever shows it only has to follow.
/// </summary>
public sealed class Board(RandomUtil random)
{
    const int NECESSARY_TILE = 4;
    const int DeliveryTries = 10;
    const int SlideReach = 8;

    readonly List<Tile> tiles = [];
    readonly Dictionary<Tile, int> places = [];
    readonly Stack<PairData> historyTiles = [];
    Pile pile = new([]);

    public IReadOnlyList<Tile> Tiles => tiles;
    public IEnumerable<Tile> Remaining => tiles.Where(tile => !tile.Acquired);
    public int RemainingCount => pile.Remaining;

    /// <summary>Tiles that still wait in the queue.</summary>
    public int WaitingCount => pile.Waiting;

    /// <summary>Delivered tiles that found no room yet.</summary>
    public int StockCount { get; private set; }

    /// <summary>The food that the food box waits for.</summary>
    public int FoodBoxTargetId { get; private set; }

    /// <summary>Places for delivered tiles.</summary>
    public FieldInfo AddFieldInfo { get; init; } = new([]);

    /// <summary>What the conveyors cover, as long as they wait for their tiles to go.</summary>
    public IReadOnlyList<Strip> Strips { get; internal set; } = [];

    public bool CheckAllTileAcquired() => pile.Remaining == 0;

    public bool IsUncovered(Tile tile) => places.TryGetValue(tile, out var place) && pile.IsUncovered(place);

    public bool IsFree(Tile tile) => places.TryGetValue(tile, out var place) && pile.IsFree(place);

    /// <summary>What keeps a tile from being free: whatever lies on it, or else the tiles on both sides.</summary>
    public IEnumerable<Tile> HoldersOf(Tile tile)
    {
        Tile[] others = tile.IsLine ? [] : [.. Remaining.Where(other => !other.IsLine && other != tile)];
        return IsUncovered(tile) ? others.Where(other => other.IsBeside(tile, -1) || other.IsBeside(tile, 1)) : others.Where(other => other.Z > tile.Z && other.Overlaps(tile));
    }

    /// <summary>Whether it can be tapped: in a fever an uncovered tile is enough.</summary>
    public bool CanTake(Tile tile, bool isFever) => isFever ? IsUncovered(tile) : IsFree(tile);

    /// <summary>It waits in the queue behind another.</summary>
    public bool IsTouchBlock(Tile tile) => tile.IsLine && !tile.Acquired && !IsUncovered(tile);

    /// <summary>Deals a new board in place of the old one.</summary>
    public Deal Deal(FieldInfo layout, int tileCount, IReadOnlyList<int> foods, GimmickData gimmicks)
    {
        tiles.Clear();
        tiles.AddRange(layout.CreateTiles(tileCount, gimmicks.LineCount));
        (StockCount, FoodBoxTargetId) = (0, 0);
        ResetHistory();
        Rebuild();
        var deal = Data.Deal.Pair(pile, tiles, random);
        deal.GiveFoods(foods);
        // An open pair would end the board with the first taps, so it comes last.
        for (var i = 0; i < gimmicks.PelloWindCount; i++)
            PlacePelloWind(random.Shuffle(deal.Pairs).OrderBy(pair => IsFree(pair.Tile1) && IsFree(pair.Tile2)));
        Tile[] targets = [.. tiles.Where(tile => tile.TileID != PuzzleConst.PELLOWIND_TILE_ID)];
        if (gimmicks.FoodBoxCount > 0 && targets.Length > 0) FoodBoxTargetId = targets[random.Range(0, targets.Length - 1)].TileID;
        return deal;
    }

    public void Take(params ReadOnlySpan<Tile> taken)
    {
        foreach (var tile in taken)
        {
            tile.Acquired = true;
            pile.Take(places[tile]);
        }
    }

    /// <summary>Takes all that is left and tells how many tiles that were.</summary>
    public int Sweep()
    {
        Tile[] left = [.. Remaining];
        Take(left);
        ResetHistory();
        return left.Length;
    }

    /// <summary>The first pair that can be taken outside a fever.</summary>
    public PairData? FindPair()
    {
        for (var i = 0; i < tiles.Count; i++)
            for (var j = i + 1; j < tiles.Count && pile.IsFree(i); j++)
                if (tiles[i].TileID == tiles[j].TileID && pile.IsFree(j)) return new(tiles[i], tiles[j]);
        return null;
    }

    /// <summary>A tile with which this one can be taken; in a fever wherever it lies.</summary>
    public Tile? FindPartner(Tile tile, bool isFever) =>
        tiles.Find(other => other != tile && !other.Acquired && other.TileID == tile.TileID
            && (isFever ? !IsTouchBlock(other) : IsFree(other)));

    /// <summary>Two uncovered tiles of one food lie on the board, whether their sides are open or not.</summary>
    public bool HasUncoveredPair() =>
        Remaining.Where(tile => !tile.IsLine && IsUncovered(tile)).GroupBy(tile => tile.TileID).Any(food => food.Skip(1).Any());

    /// <summary>Marks a pair that can be taken.</summary>
    public PairData? MarkHint()
    {
        ClearHint();
        if (FindPair() is not { } pair) return null;
        pair.Tile1.IsHint = pair.Tile2.IsHint = true;
        return pair;
    }

    public void ClearHint() => tiles.ForEach(tile => tile.IsHint = false);

    public void AddHistory(PairData pair) => historyTiles.Push(pair);

    public bool CheckHistory() => historyTiles.Count > 0;

    public void ResetHistory() => historyTiles.Clear();

    /// <summary>Puts the last taken pair back.</summary>
    public PairData? Undo()
    {
        if (!historyTiles.TryPop(out var pair)) return null;
        foreach (var tile in new[] { pair.Tile1, pair.Tile2 })
        {
            tile.Acquired = false;
            pile.PutBack(places[tile]);
        }
        return pair;
    }

    /// <summary>Whether enough tiles are left for a countdown: with fewer no shuffle could help.</summary>
    public bool IsDeadLockContinue() => Remaining.Count(tile => !IsTouchBlock(tile)) >= NECESSARY_TILE;

    /// <summary>Whether the places that are left can be dealt so that they can be cleared, by hand or by a gimmick.</summary>
    public bool CanShuffle() => FindOrder() is not null;

    /// <summary>
    /// Deals the tiles that are left over their places so that they can be cleared, and answers the pairs that do it;
    /// null where no order of taking exists.
    /// </summary>
    public IReadOnlyList<PairData>? ResetShuffle()
    {
        if (FindOrder() is not { } order) return null;
        var pairs = order.Select(pair => (First: tiles[pair.First].Place, Second: tiles[pair.Second].Place)).ToArray();
        new Redeal(tiles, order).Run(random);
        ResetHistory();
        Rebuild();
        var lying = Remaining.ToDictionary(tile => tile.Place);
        return [.. pairs.Select(pair => new PairData(lying[pair.First], lying[pair.Second]))];
    }

    /// <summary>Chosen tiles exchange places two by two; a last odd one stays.</summary>
    public void Swap(IReadOnlyList<Tile> chosen)
    {
        for (var i = 0; i + 1 < chosen.Count; i += 2) chosen[i].ExchangePlace(chosen[i + 1]);
        ResetHistory();
        Rebuild();
    }

    /// <summary>Whether there is anything beside a tile, on both sides, that it could pass: one at the end of its row stays.</summary>
    public bool CanSlide(Tile tile) => !tile.IsLine && WayOf(tile, RowOf(tile)).Count > 0;

    /// <summary>A tile slides to the nearer end of its row, and those it passes move up. All of them are returned.</summary>
    public IReadOnlyList<Tile> Slide(Tile tile)
    {
        var row = RowOf(tile);
        foreach (var next in WayOf(tile, row)) tile.ExchangePlace(next);
        Rebuild();
        return row;
    }

    Tile[] RowOf(Tile tile) => [.. Remaining.Where(other => !other.IsLine && other.Z == tile.Z && Math.Abs(other.Y - tile.Y) < PuzzleConst.TILEHEIGHT
        && Math.Abs(other.X - tile.X) < 2 * SlideReach + PuzzleConst.TILEWIDTH)];

    /// <summary>The tiles between one and the nearer end of its row.</summary>
    static List<Tile> WayOf(Tile tile, Tile[] row)
    {
        var left = Run(-PuzzleConst.TILEWIDTH);
        var right = Run(PuzzleConst.TILEWIDTH);
        return right.Count <= left.Count ? right : left;

        List<Tile> Run(int step)
        {
            var run = new List<Tile>();
            for (var i = 1; i < SlideReach; i++)
            {
                var next = Array.FindAll(row, other => other.X == tile.X + i * step);
                if (next.Length == 0) break;
                run.AddRange(next);
            }
            return run;
        }
    }

    /// <summary>Makes tiles show another food.</summary>
    public void ChangeTile(IReadOnlyList<Tile> chosen, int targetId)
    {
        foreach (var tile in chosen)
        {
            tile.TileID = targetId;
            if (!tile.IsLine) tile.TileType = TileType.Normal;
        }
    }

    public bool CheckPlacePelloWindTile() => PelloWindPairs(AllPairs()).Any();

    /// <summary>Turns a pair that lies on the board into tiles of the bird; without one nothing changes.</summary>
    public PairData? PlacePelloWind() => PlacePelloWind(random.Shuffle(AllPairs()));

    PairData? PlacePelloWind(IEnumerable<PairData> candidates)
    {
        var pair = PelloWindPairs(candidates).Select(pair => (PairData?)pair).FirstOrDefault();
        if (pair is not { } chosen) return null;
        foreach (var tile in new[] { chosen.Tile1, chosen.Tile2 })
            (tile.TileID, tile.TileType) = (PuzzleConst.PELLOWIND_TILE_ID, TileType.PelloWind);
        return chosen;
    }

    IEnumerable<PairData> PelloWindPairs(IEnumerable<PairData> candidates)
    {
        Tile[] birds = [.. Remaining.Where(tile => tile.TileType == TileType.PelloWind)];
        bool Fits(Tile tile) => !tile.IsLine && !birds.Any(tile.Overlaps);
        return candidates.Where(pair => pair.Tile1.TileID != FoodBoxTargetId && Fits(pair.Tile1) && Fits(pair.Tile2)
            && !pair.Tile1.Overlaps(pair.Tile2));
    }

    /// <summary>Every two tiles of one food that are left.</summary>
    IEnumerable<PairData> AllPairs() =>
        from food in Remaining.GroupBy(tile => tile.TileID)
        let same = food.ToArray()
        from i in Enumerable.Range(0, same.Length)
        from j in Enumerable.Range(i + 1, same.Length - i - 1)
        select new PairData(same[i], same[j]);

    /// <summary>Delivers new tiles, which slide in under the stack. What finds no room goes into the stock.</summary>
    /// <param name="targetFirst">More deliveries follow, so the food box's own food must come too.</param>
    public IReadOnlyList<Tile> CreateAddTile(int addCount, bool targetFirst)
    {
        StockCount += addCount;
        return CreateAddStockTile(targetFirst);
    }

    /// <summary>Brings in as many tiles of the stock as find room now.</summary>
    public IReadOnlyList<Tile> CreateAddStockTile(bool targetFirst = false)
    {
        int[] foods = [.. tiles.Select(tile => tile.TileID).Distinct().Where(food => food != PuzzleConst.PELLOWIND_TILE_ID)];
        if (StockCount < 2 || foods.Length == 0) return [];
        List<Tile> added = [];
        for (var attempt = 0; attempt < DeliveryTries; attempt++)
        {
            var delivery = new Delivery(tiles, attempt == 0 ? AddFieldInfo.FieldList.OrderBy(slot => slot.Order) : random.Shuffle(AddFieldInfo.FieldList));
            added = delivery.Place(StockCount);
            if (added.Count == 0) return [];
            var order = random.Shuffle(foods);
            if (targetFirst && order.Remove(FoodBoxTargetId)) order.Insert(0, FoodBoxTargetId);
            Data.Deal.Pair(added, random).GiveFoods(order);
            tiles.AddRange(added);
            Rebuild();
            if (attempt == DeliveryTries - 1 || PlayThrough.CanClear(pile, tiles, random, DeliveryTries)) break;
            tiles.RemoveRange(tiles.Count - added.Count, added.Count);
            delivery.TakeBack();
        }
        StockCount -= added.Count;
        ResetHistory();
        return added;
    }

    IReadOnlyList<(int First, int Second)>? FindOrder() => PlayThrough.FindOrder(pile, tiles, Strips, random);

    void Rebuild()
    {
        pile = new Pile(tiles);
        places.Clear();
        for (var i = 0; i < tiles.Count; i++) places[tiles[i]] = i;
    }
}
