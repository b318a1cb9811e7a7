namespace Data;

/// <summary>Kinds of play.</summary>
public enum PuzzleGameType
{
    /// <summary>A stage of a country's course.</summary>
    Normal = 1,
    Endless = 2,
    /// <summary>The endless stage of an event.</summary>
    Event = 3
}

/// <summary>With what the scene of the puzzle is opened.</summary>
public sealed record PuzzleStageData(PuzzleGameType PuzzleType, int EventId = 0, EventType EventType = EventType.None,
    EventStageSelectData? EventStageSelectData = null, PuzzleTrial? Trial = null);

/// <summary>A play of which the server knows nothing, so that nothing is won.</summary>
/// <param name="Items">How many of each booster there are.</param>
public sealed record PuzzleTrial(int CharacterId, int Items);

/// <summary>A stage of an event as the player chose it.</summary>
public sealed record EventStageSelectData(EventMaster EventMaster, int StageId, string StageName, int StageTime, int MinToken, int BestScore,
    bool IsStageOpen, bool IsStarClear1, bool IsStarClear2, bool IsStarClear3)
{
    public int EventId => EventMaster.EventId;
    public int TokenId => EventMaster.TokenId;
    public EventType EventType => (EventType)EventMaster.EventType;

    /// <summary>The run of an event with the player's record there; null where there is none.</summary>
    public static EventStageSelectData? Read(MemoryDatabase master, int eventId, IEnumerable<UserEventEndless>? records)
    {
        if (master.EventEndlessMasterTable.FindByEventId(eventId).FirstOrDefault() is not { } run) return null;
        var record = records?.FirstOrDefault(held => held.EventId == eventId && held.StageId == run.StageId);
        return new(
            master.EventMasterTable.FindByEventId(eventId), run.StageId, run.Name ?? "", run.PuzzleLimitTime,
            EndlessTokens.Least(master.EventEndlessStageMasterTable.FindByStageId(run.StageId)), record?.HighScore ?? 0, IsStageOpen: true,
            record?.IsClearStar1 > 0, record?.IsClearStar2 > 0, record?.IsClearStar3 > 0);
    }
}
