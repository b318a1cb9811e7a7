/*
 * Describes one puzzle stage in a flat row: its place in a country's course, the tiles, the time
 * limits and three tasks. NextStageId chains the rows, so a course is walked from stage to stage
 * until it reads 0. Nothing in the row marks the first stage; StageMasterTable takes the country's
 * first row, so row order decides where a course starts. UseTile counts pairs, so 30 there means
 * 60 tiles.
 */
using MessagePack;

namespace Data;

/// <summary>A stage of a country's course.</summary>
[MessagePackObject]
public sealed record StageMaster
{
    [Key("stage_id"), MasterKey] public int StageId { get; init; }
    [Key("country_id")] public int CountryId { get; init; }

    /// <summary>0 at the end of a course.</summary>
    [Key("next_stage_id")] public int NextStageId { get; init; }
    [Key("display_stage_id")] public int DisplayStageId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }

    /// <summary>How many times the food box adds tiles.</summary>
    [Key("add_tile")] public int AddTile { get; init; }
    [Key("pattern")] public int Pattern { get; init; }

    /// <summary>Pairs of tiles.</summary>
    [Key("use_tile")] public int UseTile { get; init; }
    [Key("line_gimmick")] public int LineGimmick { get; init; }
    [Key("puzzle_limit_time")] public int PuzzleLimitTime { get; init; }
    [Key("puzzle_max_limit_time")] public int PuzzleMaxLimitTime { get; init; }
    /// <summary>
    /// The tasks sit in three fixed slots, each an id with its own parameter; keep the two of a
    /// slot together.
    /// </summary>
    [Key("task1_id")] public int Task1Id { get; init; }
    [Key("task1_param")] public int Task1Param { get; init; }
    [Key("task2_id")] public int Task2Id { get; init; }
    [Key("task2_param")] public int Task2Param { get; init; }
    [Key("task3_id")] public int Task3Id { get; init; }
    [Key("task3_param")] public int Task3Param { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
