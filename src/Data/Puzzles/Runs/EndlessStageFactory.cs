namespace Data;

/// <summary>Leads through the boards of a stage; the last one comes again and again.</summary>
public sealed class EndlessStageFactory(IReadOnlyList<StageBoard> stageDatas)
{
    const float COUNT_RATE = 100;

    int stageCount, clearCount;

    public StageBoard Current => stageDatas[stageCount];

    /// <summary>Whole seconds won by clearing the present board, 0 once every board has been cleared.</summary>
    public int GetClearRecoverTime() => IsAllCleared ? 0 : (int)(Current.ClearRecoverTime / COUNT_RATE);

    /// <summary>What the present board adds to the tokens of the run.</summary>
    public int GetTokenDifference() =>
        IsAllCleared ? 0 : Current.Token - (stageCount > 0 ? stageDatas[stageCount - 1].Token : 0);

    /// <summary>Cleared boards as they are reported: a run never counts less than one.</summary>
    public int GetClearCount() => Math.Max(clearCount, 1);

    /// <summary>At least one board has been cleared.</summary>
    public bool IsAnyCleared => clearCount > 0;

    public void AddStageCount()
    {
        stageCount = Math.Min(stageCount + 1, stageDatas.Count - 1);
        clearCount = Math.Min(clearCount + 1, stageDatas.Count);
    }

    bool IsAllCleared => clearCount >= stageDatas.Count;
}
