/*
 * Pairs a ranking query for one event stage with a reply that holds RankingUser rows. The string
 * keys are the names on the wire, so a property may be renamed but its key may not.
 */
using MessagePack;

namespace Data;

/// <summary>Best scores on an endless stage of an event.</summary>
[MessagePackObject]
public sealed record PuzzleEventEndlessRankingRequest : RequestBase, IEndpoint<PuzzleEventEndlessRankingResponse>
{
    public static string ApiPath => "puzzle/stage/event_endless_ranking";

    [Key("event_id")] public int EventId { get; set; }
    [Key("stage_id")] public int StageId { get; set; }
}

[MessagePackObject]
public sealed record PuzzleEventEndlessRankingResponse : ResponseBase<PuzzleEventEndlessRankingData>;

[MessagePackObject]
public sealed record PuzzleEventEndlessRankingData
{
    /// <summary>
    /// Stays null when the reply omits the key or sends nil, so check it before looping.
    /// </summary>
    [Key("ranking_users")] public RankingUser[]? RankingUsers { get; set; }
}
