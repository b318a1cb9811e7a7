/*
 * Holds the settings of an endless stage: its limits, its tasks and its link to the next stage,
 * which chains stages by StageId. The boards are not here but in EndlessStageMaster rows, several
 * of which can carry the same StageId.
 */
using MessagePack;

namespace Data;

/// <summary>An endless stage.</summary>
[MessagePackObject]
public sealed record EndlessMaster
{
    [Key("stage_id"), MasterKey] public int StageId { get; init; }

    /// <summary>0 at the end.</summary>
    [Key("next_stage_id")] public int NextStageId { get; init; }
    [Key("display_stage_id")] public int DisplayStageId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("puzzle_limit_time")] public int PuzzleLimitTime { get; init; }
    [Key("puzzle_max_limit_time")] public int PuzzleMaxLimitTime { get; init; }
    /// <summary>
    /// Each task is a pair of columns, an id and its parameter, so the two must be changed
    /// together.
    /// </summary>
    [Key("task1_id")] public int Task1Id { get; init; }
    [Key("task1_param")] public int Task1Param { get; init; }
    [Key("task2_id")] public int Task2Id { get; init; }
    [Key("task2_param")] public int Task2Param { get; init; }
    [Key("task3_id")] public int Task3Id { get; init; }
    [Key("task3_param")] public int Task3Param { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
