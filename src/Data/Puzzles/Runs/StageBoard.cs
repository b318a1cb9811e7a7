namespace Data;

/// <summary>One board of a stage; only endless stages have more than one.</summary>
/// <param name="Pattern">The number of its layout.</param>
/// <param name="UseTile">Pairs of tiles.</param>
/// <param name="AddTile">Deliveries of the food box.</param>
/// <param name="ClearRecoverTime">Hundredths of a second for clearing the board.</param>
/// <param name="RecoverTime">Hundredths of a second for each pair.</param>
/// <param name="Token">What a run has earned once this board is cleared.</param>
public sealed record StageBoard(int Pattern, int UseTile, int AddTile, IReadOnlyList<GimmickMaster> Gimmicks,
    int ClearRecoverTime = 0, int RecoverTime = 0, int Token = 0)
{
    /// <summary>All pairs that a player can take: the dealt ones, and those that the food box brings.</summary>
    public int Pairs => UseTile + AddTile * Gimmicks.Where(row => row.GimmickType == (int)GimmickType.FoodBox).Sum(row => row.Param);
}
