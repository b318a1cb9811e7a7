/*
 * Carries a score and three star flags as four message keys, and offers them as one PlayResult
 * over the same properties, so the two views cannot drift apart.
 */
using MessagePack;

namespace Data;

/// <summary>What every request tells that closes a play.</summary>
[MessagePackObject]
public record PuzzleEndRequest : RequestBase
{
    [Key("score")] public int Score { get; set; }
    [Key("is_clear_star1")] public int IsClearStar1 { get; set; }
    [Key("is_clear_star2")] public int IsClearStar2 { get; set; }
    [Key("is_clear_star3")] public int IsClearStar3 { get; set; }

    /// <summary>The same as one value.</summary>
    [IgnoreMember]
    public PlayResult Result
    {
        get => new(Score, IsClearStar1.ToBool(), IsClearStar2.ToBool(), IsClearStar3.ToBool());
        // Overwrites all four properties together, so stars set earlier are lost.
        set => (Score, IsClearStar1, IsClearStar2, IsClearStar3) = (value.Score, value.Star1.ToInt(), value.Star2.ToInt(), value.Star3.ToInt());
    }
}
