namespace Data;

/// <summary>The bird's tiles: their pair calls the flock, which carries the board away.</summary>
public sealed class GimmickPelloWindTile(PuzzleRules rules, bool isAdded = false) : GimmickBase(rules, isAdded ? 0 : rules.PelloWindScore)
{
    public override GimmickType Type => GimmickType.PelloWind;

    public override bool Check(Board board, IReadOnlyList<Tile> taken) => IsActive = taken.Any(tile => tile.TileType == TileType.PelloWind);
}
