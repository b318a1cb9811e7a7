/*
 * Row type shared by the three ranking replies; IsSelf is an int flag and Name may be null.
 */
using MessagePack;

namespace Data;

/// <summary>One row of a ranking.</summary>
[MessagePackObject]
public sealed record RankingUser
{
    [Key("rank")] public int Rank { get; set; }
    [Key("score")] public int Score { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("is_self")] public int IsSelf { get; set; }
}
