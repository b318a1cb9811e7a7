namespace Data;

/// <summary>The tuning constants of a play.</summary>
public sealed record PuzzleRules
{
    /// <summary>Seconds won with each pair.</summary>
    public float AddTime { get; init; }

    /// <summary>Length of the countdown that runs while no pair is free.</summary>
    public int ClogTime { get; init; } = 10;

    /// <summary>The combo lapses after so long without a pair.</summary>
    public float ComboLimitTime { get; init; } = 5;

    public float ComboFeverLimitTime { get; init; } = 10;

    /// <summary>Pairs in one combo that start a fever.</summary>
    public int ComboFeverStart { get; init; } = 10;

    public float StandardScore { get; init; } = 10;
    public float ComboRate { get; init; } = 1;
    public float FeverRate { get; init; } = 1;

    /// <summary>Points for each whole second left at the end.</summary>
    public float RemainingScore { get; init; }

    /// <summary>Points for each tile that a gimmick carries off.</summary>
    public int GimmickTileScore { get; init; }

    public int LineScore { get; init; }
    public int BeltConveyorScore { get; init; }
    public int PelloWindScore { get; init; }

    /// <summary>What a pair is worth that is the n-th of its combo, and of its fever if one runs.</summary>
    public int PairScore(int combo, int feverCombo) =>
        (int)MathF.Floor(StandardScore * (1 + ComboRate * (Math.Max(combo, 0) - 1) + FeverRate * feverCombo));

    /// <summary>What so many pairs are worth at best: taken by hand in one combo, whose fever never ends.</summary>
    public int BestScore(int pairs) =>
        Enumerable.Range(1, Math.Max(pairs, 0)).Sum(combo => PairScore(combo, Math.Max(combo - ComboFeverStart, 0)));

    public static PuzzleRules Read(UserDefineMasterTable table) => new()
    {
        AddTime = table.GetPuzzleTimeRecover,
        ClogTime = (int)table.GetPuzzleClogTime,
        ComboLimitTime = table.GetPuzzleComboTime,
        ComboFeverLimitTime = table.GetPuzzleComboFeverTime,
        ComboFeverStart = (int)table.GetPuzzleComboFeverStart,
        StandardScore = table.GetPuzzleStandardScore,
        ComboRate = table.GetPuzzleScoreRate,
        FeverRate = table.GetPuzzleFeverComboScoreRate,
        RemainingScore = table.GetPuzzleRemainingTimeScore,
        GimmickTileScore = (int)table.GetGimmickScoreMultiplier,
        LineScore = (int)table.GetGimmickBaseScoreLine,
        BeltConveyorScore = (int)table.GetGimmickBaseScoreBeltConveyor,
        PelloWindScore = (int)table.GetGimmickBaseScorePelloWind
    };
}
