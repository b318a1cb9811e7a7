namespace Data;

/// <summary>What a play of a stage came to.</summary>
public readonly record struct PlayResult(int Score, bool Star1, bool Star2, bool Star3)
{
    /// <summary>Enters what is better than before; a star once won stays.</summary>
    public void Improve(IStageScore best)
    {
        best.HighScore = Math.Max(best.HighScore, Score);
        if (Star1) best.IsClearStar1 = 1;
        if (Star2) best.IsClearStar2 = 1;
        if (Star3) best.IsClearStar3 = 1;
    }
}
