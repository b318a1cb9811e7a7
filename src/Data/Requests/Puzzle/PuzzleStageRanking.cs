/*
 * Fetches ranking rows for one stage id. The payload has the same shape as the endless rankings,
 * but its own type keeps this endpoint bound to its own reply.
 */
using MessagePack;

namespace Data;

/// <summary>Best scores of the player and friends on a stage.</summary>
[MessagePackObject]
public sealed record PuzzleStageRankingRequest : RequestBase, IEndpoint<PuzzleStageRankingResponse>
{
    public static string ApiPath => "puzzle/stage/ranking";

    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleStageRankingResponse : ResponseBase<PuzzleStageRankingData>;

[MessagePackObject]
public sealed record PuzzleStageRankingData
{
    [Key("ranking_users")] public RankingUser[]? RankingUsers { get; set; }
}
