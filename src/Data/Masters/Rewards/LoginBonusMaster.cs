using MessagePack;

namespace Data;

/// <summary>A campaign of login bonuses.</summary>
[MessagePackObject]
public sealed record LoginBonusMaster
{
    [Key("login_bonus_id"), MasterKey] public int LoginBonusId { get; init; }

    /// <summary>1 for everybody, 2 for the fan club, 3 during an event.</summary>
    [Key("bonus_type")] public int BonusType { get; init; }
    [Key("priority")] public int Priority { get; init; }
    [Key("animation_id")] public int AnimationId { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
