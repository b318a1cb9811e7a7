namespace Data;

/// <summary>A stage of any kind, as the master data describes it.</summary>
public sealed record PuzzleStage(PuzzleGameType PuzzleGameType, int StageId, int NextStageId, StageTime Time, StageTaskData Tasks,
    IReadOnlyList<StageBoard> Boards)
{
    const float COUNT_RATE = 100;

    /// <summary>0 for stages that belong to no event.</summary>
    public int EventId { get; init; }

    /// <summary>0 for stages that belong to no course.</summary>
    public int CountryId { get; init; }

    public bool IsEndlessMode => PuzzleGameType != PuzzleGameType.Normal;

    /// <summary>Reads a stage; null when it does not exist or has no boards.</summary>
    public static PuzzleStage? Read(MemoryDatabase master, PuzzleGameType type, int stageId, int eventId = 0)
    {
        var stage = type switch
        {
            PuzzleGameType.Normal => ReadNormal(master, stageId),
            PuzzleGameType.Endless => ReadEndless(master, stageId),
            PuzzleGameType.Event => ReadEvent(master, stageId, eventId),
            _ => null
        };
        return stage is { Boards.Count: > 0 } ? stage : null;
    }

    static PuzzleStage? ReadNormal(MemoryDatabase master, int stageId) =>
        !master.StageMasterTable.TryFindByStageId(stageId, out var row) ? null
        : new(PuzzleGameType.Normal, stageId, row.NextStageId, new(row.PuzzleLimitTime, row.PuzzleMaxLimitTime),
            new(row.Task1Id, row.Task2Id, row.Task3Id, row.Task1Param, row.Task2Param, row.Task3Param),
            [new(row.Pattern, row.UseTile, row.AddTile, [.. master.GimmickMasterTable.FindRangeByStageId(stageId)])]) { CountryId = row.CountryId };

    static PuzzleStage? ReadEndless(MemoryDatabase master, int stageId)
    {
        if (!master.EndlessMasterTable.TryFindByStageId(stageId, out var row)) return null;
        var boards = BoardsOf(master, master.EndlessStageMasterTable.FindEndlessStageMasters(stageId));
        return new(PuzzleGameType.Endless, stageId, row.NextStageId, TimeOf(row.PuzzleLimitTime, row.PuzzleMaxLimitTime, boards),
            new(row.Task1Id, row.Task2Id, row.Task3Id, row.Task1Param, row.Task2Param, row.Task3Param), boards);
    }

    static PuzzleStage? ReadEvent(MemoryDatabase master, int stageId, int eventId)
    {
        if (!master.EventEndlessMasterTable.TryFindByEventIdAndStageId(eventId, stageId, out var row)) return null;
        var boards = BoardsOf(master, master.EventEndlessStageMasterTable.FindByStageId(stageId));
        return new(PuzzleGameType.Event, stageId, row.NextStageId, TimeOf(row.PuzzleLimitTime, row.PuzzleMaxLimitTime, boards),
            new(row.Task1Id, row.Task2Id, row.Task3Id, row.Task1Param, row.Task2Param, row.Task3Param), boards) { EventId = eventId };
    }

    static StageBoard[] BoardsOf(MemoryDatabase master, IEnumerable<IEndlessBoard> rows) =>
    [
        .. from row in rows
           orderby row.StageOrder
           select new StageBoard(
               row.Pattern, row.UseTile, row.AddTile, GimmicksOf(master, row.GimmickId), row.ClearRecoverTime, row.RecoverTime, row.Token),
    ];

    /// <summary>The first board tells for the whole run what a pair wins.</summary>
    static StageTime TimeOf(int limit, int maxLimit, StageBoard[] boards) =>
        new(limit, maxLimit, boards.Length > 0 ? boards[0].RecoverTime / COUNT_RATE : 0);

    /// <summary>Every gimmick of a set, whatever the stage under which it is written; set 0 is none.</summary>
    static GimmickMaster[] GimmicksOf(MemoryDatabase master, int gimmickId) =>
        gimmickId == 0 ? [] : [.. master.GimmickMasterTable.Rows.Where(row => row.GimmickId == gimmickId)];
}
