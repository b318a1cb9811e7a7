using MessagePack;

namespace Data;

/// <summary>A login bonus granted to the player.</summary>
[MessagePackObject]
public sealed record LoginBonus
{
    [Key("login_bonus_id")] public int LoginBonusId { get; set; }
    [Key("days")] public int Days { get; set; }
}
