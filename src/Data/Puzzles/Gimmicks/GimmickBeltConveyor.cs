namespace Data;

/// <summary>Belts under parts of the board: once nothing lies on them any more, they carry the rest away.</summary>
public sealed class GimmickBeltConveyor(PuzzleRules rules, IReadOnlyList<Strip> strips) : GimmickBase(rules, rules.BeltConveyorScore)
{
    public override GimmickType Type => GimmickType.BeltConveyor;

    public IReadOnlyList<Strip> Strips => strips;

    /// <summary>The first tile taken from a belt arms it for good.</summary>
    public override bool Check(Board board, IReadOnlyList<Tile> taken) => IsActive |= taken.Any(IsOnStrip);

    protected override bool Acts(Board board) => !board.Remaining.Any(IsOnStrip);

    public override IReadOnlyList<Tile> Play(Board board)
    {
        board.Strips = [];
        return base.Play(board);
    }

    bool IsOnStrip(Tile tile) => strips.Any(strip => strip.Carries(tile));
}
