/*
 * Reports an endless play through puzzle/endless/end and gets the stage's score record back. Score
 * and stars stand under IPlayReport in the request, so shared code can fill them, and under
 * IStageScore in the answer.
 */
using MessagePack;

namespace Data;

/// <summary>Closes an endless play.</summary>
[MessagePackObject]
public sealed record PuzzleEndlessEndRequest : RequestBase, IEndpoint<PuzzleEndlessEndResponse>, IPlayReport
{
    public static string ApiPath => "puzzle/endless/end";

    [Key("clear_order")] public int ClearOrder { get; set; }
    [Key("score")] public int Score { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
    /// <summary>
    /// May be null; each entry holds one gimmick type with its number.
    /// </summary>
    [Key("gimmicks")] public PuzzleEndGimmick[]? Gimmicks { get; set; }
}

[MessagePackObject]
public sealed record PuzzleEndlessEndResponse : ResponseBase<PuzzleEndlessEndData>
{
    /// <summary>The record stands in the player state too.</summary>
    public override bool IsWhole() => true;
}

[MessagePackObject]
public sealed record PuzzleEndlessEndData : IStageScore
{
    /// <summary>
    /// Separate from the score sent in the request, as are the star flags below; do not copy one
    /// over the other.
    /// </summary>
    [Key("high_score")] public int HighScore { get; set; }
    [Key("is_first_clear")] public int IsFirstClear { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
}
