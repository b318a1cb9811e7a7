/*
 * Reports the result of a play and receives the stage's stored standing in return. The request
 * also serves as an IPlayReport and the reply data as an IStageScore, so code can handle either
 * through those interfaces without naming these records.
 */
using MessagePack;

namespace Data;

/// <summary>Closes the play of a stage.</summary>
[MessagePackObject]
public sealed record PuzzleGameEndRequest : RequestBase, IEndpoint<PuzzleGameEndResponse>, IPlayReport
{
    public static string ApiPath => "puzzle/game/end";

    /// <summary>
    /// Flags travel as ints, not bools, and an unset one is sent as 0.
    /// </summary>
    [Key("is_clear")] public int IsClear { get; set; }
    [Key("score")] public int Score { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
    [Key("is_combo_fever_finish")] public int IsComboFeverFinish { get; set; }
    /// <summary>
    /// Null unless the caller assigns it, which is sent as nil and not as an empty array.
    /// </summary>
    [Key("gimmicks")] public PuzzleEndGimmick[]? Gimmicks { get; set; }
}

[MessagePackObject]
public sealed record PuzzleGameEndResponse : ResponseBase<PuzzleGameEndData>;

[MessagePackObject]
public sealed record PuzzleGameEndData : IStageScore
{
    [Key("high_score")] public int HighScore { get; set; }
    [Key("is_first_clear")] public int IsFirstClear { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
}
