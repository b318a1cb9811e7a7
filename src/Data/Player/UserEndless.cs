/*
 * Travels as a MessagePack map under the string keys below, so a property can be renamed freely
 * but a changed key loses its value.
 */
using MessagePack;

namespace Data;

/// <summary>The player's record on an endless stage.</summary>
[MessagePackObject]
public sealed record UserEndless : IStageScore
{
    [Key("stage_id")] public int StageId { get; set; }
    [Key("high_score")] public int HighScore { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }
}
