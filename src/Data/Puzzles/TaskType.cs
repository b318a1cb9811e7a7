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
