/*
 * Asks for the scores of a stage by its id alone, where the event variant also needs an event id,
 * and returns them as the shared RankingUser rows.
 */
using MessagePack;

namespace Data;

/// <summary>Best scores on an endless stage.</summary>
[MessagePackObject]
public sealed record PuzzleStageEndlessRankingRequest : RequestBase, IEndpoint<PuzzleStageEndlessRankingResponse>
{
    public static string ApiPath => "puzzle/stage/endless_ranking";

    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleStageEndlessRankingResponse : ResponseBase<PuzzleStageEndlessRankingData>;

[MessagePackObject]
public sealed record PuzzleStageEndlessRankingData
{
    /// <summary>
    /// Null if absent from the reply.
    /// </summary>
    [Key("ranking_users")] public RankingUser[]? RankingUsers { get; set; }
}
