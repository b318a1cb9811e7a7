namespace Game;

/// <summary>What a finished play has brought.</summary>
/// <param name="Held">The stars held after this play.</param>
/// <param name="Before">The stars held before it.</param>
/// <param name="TimeBonus">What time left has added to the score. Star tasks are judged without it.</param>
/// <param name="IsWon">False for a run that has not cleared a single board.</param>
public sealed record PuzzleOutcome(int Score, int HighScore, Stars Held, Stars Before,
    bool IsFirstClear = false, bool IsFeverFinish = false, int ClearCount = 0, int TimeBonus = 0, bool IsWon = true)
{
    public Stars New => new(Held.First && !Before.First, Held.Second && !Before.Second, Held.Third && !Before.Third);

    public static PuzzleOutcome Of(int score, IStageScore record, Stars before) => new(score, record.HighScore, Stars.Of(record), before);
}
