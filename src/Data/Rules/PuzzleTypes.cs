namespace Data;

/// <summary>What a star task asks for.</summary>
public enum TaskType
{
    None,
    Score,
    UseFever,
    FeverFinish,
    MaxCombo,
    UseGimmick,
    Time,
    StageClear,
}

/// <summary>What a skill does.</summary>
public enum SkillType
{
    None,
    Undo,
    Shuffle,
    Swap,
    Hint,
    PelloWind,
    ComboFever,
    TimeWait,
    DoubleGet,
    Slide,
    Drop,
    ComboUp,
    TileChange,
    ReverseTime,
    SlowMotion,
    Helper,
}

/// <summary>How a skill picks tiles.</summary>
public enum SelectType
{
    None = 1,
    Select,
    SelectPair,
    Random,
    RandomPair,
    Front,
    All,
    FrontRandom,
    FrontRandomPair,
}
