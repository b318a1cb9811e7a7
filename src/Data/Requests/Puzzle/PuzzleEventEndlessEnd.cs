/*
 * Reports an endless play of an event with the same fields as PuzzleEndlessEndRequest, but to its
 * own path. The request fits IPlayReport and the answer IStageScore, so code written against these
 * serves both kinds of play.
 */
using MessagePack;

namespace Data;

/// <summary>Closes an endless play of an event.</summary>
[MessagePackObject]
public sealed record PuzzleEventEndlessEndRequest : RequestBase, IEndpoint<PuzzleEventEndlessEndResponse>, IPlayReport
{
    public static string ApiPath => "puzzle/event/endless_end";

    [Key("clear_order")] public int ClearOrder { get; set; }
    [Key("score")] public int Score { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
    [Key("gimmicks")] public PuzzleEndGimmick[]? Gimmicks { get; set; }
}

/// <summary>
/// Unlike PuzzleEndlessEndResponse, it leaves IsWhole as the base defines it.
/// </summary>
[MessagePackObject]
public sealed record PuzzleEventEndlessEndResponse : ResponseBase<PuzzleEventEndlessEndData>;

[MessagePackObject]
public sealed record PuzzleEventEndlessEndData : IStageScore
{
    [Key("high_score")] public int HighScore { get; set; }
    [Key("is_first_clear")] public int IsFirstClear { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
    [Key("point")] public int Point { get; set; }
    /// <summary>
    /// The same record type that EventTokenListData carries, here next to the points; null unless
    /// filled.
    /// </summary>
    [Key("su_event_endless")] public UserEventEndless[]? SuEventEndless { get; set; }
}
