namespace Game;

/// <summary>An endless course with what the player has reached there.</summary>
public sealed record EndlessStageSelectScrollerCellData(EndlessMaster EndlessMaster, int Score, Stars TaskCheck, int MinToken)
{
    public static EndlessStageSelectScrollerCellData Of(EndlessMaster course, UserEndless? record, IEnumerable<IEndlessBoard> boards) =>
        new(course, record?.HighScore ?? 0, Stars.Of(record), EndlessTokens.Least(boards));
}
