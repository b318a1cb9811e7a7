namespace Data;

/// <summary>A queue of tiles beside the board: when its last tile is taken, a car carries the board away.</summary>
public sealed class GimmickLine(PuzzleRules rules) : GimmickBase(rules, rules.LineScore)
{
    public override GimmickType Type => GimmickType.Line;

    public override bool Check(Board board, IReadOnlyList<Tile> taken) => IsActive = taken.Any(tile => tile.IsLine);

    /// <summary>While tiles wait in the queue it only moves up.</summary>
    protected override bool Acts(Board board) => board.WaitingCount == 0;
}
