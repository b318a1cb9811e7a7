namespace Data;

/// <summary>A box that delivers new tiles for each pair of its food, until all its deliveries are made.</summary>
public sealed class GimmickFoodBox(PuzzleRules rules, int deliveries, int tilesEach) : GimmickBase(rules, 0)
{
    int addCount;

    public override GimmickType Type => GimmickType.FoodBox;

    /// <summary>Deliveries still to come.</summary>
    public int Remaining { get; private set; } = deliveries;

    /// <summary>The tiles that the last check has counted.</summary>
    public IReadOnlyList<Tile> Counted { get; private set; } = [];

    public override bool Check(Board board, IReadOnlyList<Tile> taken)
    {
        Tile[] target = [.. taken.Where(tile => tile is { Acquired: true, IsUseFoodBox: false } && tile.TileID == board.FoodBoxTargetId)];
        var due = Math.Min(Remaining, target.Length / 2);
        Counted = target[..(2 * due)];
        foreach (var tile in Counted) tile.IsUseFoodBox = true;
        Remaining -= due;
        addCount = due * tilesEach;
        return IsActive = due > 0;
    }

    public override IReadOnlyList<Tile> Play(Board board)
    {
        IsDone = Remaining == 0;
        return Deliver(board);
    }

    /// <summary>Delivers for target foods that went without a check, as with a swept board. The box is not done by that.</summary>
    public IReadOnlyList<Tile> FollowUp(Board board) => Check(board, board.Tiles) ? Deliver(board) : [];

    IReadOnlyList<Tile> Deliver(Board board)
    {
        IsActive = false;
        return board.CreateAddTile(addCount, Remaining > 0);
    }
}
