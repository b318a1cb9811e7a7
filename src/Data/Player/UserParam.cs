using MessagePack;

namespace Data;

/// <summary>The player's hearts, crystals, tutorial step and the like.</summary>
[MessagePackObject]
public sealed record UserParam
{
    [Key("character_id")] public int CharacterId { get; set; }

    /// <summary>The hearts at the last count; <see cref="GetStamina"/> tells how many there are now.</summary>
    [Key("stamina")] public int Stamina { get; set; }
    [Key("stamina_last_updated_at")] public string? StaminaLastUpdatedAt { get; set; }
    [Key("stone_free")] public int StoneFree { get; set; }
    [Key("stone_purchase")] public int StonePurchase { get; set; }
    [Key("tutorial_step")] public int TutorialStep { get; set; }
    [Key("birth_date")] public string? BirthDate { get; set; }
    [Key("star")] public int Star { get; set; }
    [Key("can_play_endless")] public int CanPlayEndless { get; set; }

    /// <summary>How many of the day's three free cancels are used up.</summary>
    [Key("free_mission_cancel_count")] public int FreeMissionCancelCount { get; set; }

    [IgnoreMember] public bool IsTutorial => TutorialStep != RulesDefine.TutorialEndStep;

    public int GetCurrentStone() => StoneFree + StonePurchase;

    public int GetStamina(DateTime now) => Hearts.Count(Stamina, StaminaLastUpdatedAt, now);

    public void OverwriteFrom(UserParam source)
    {
        CharacterId = source.CharacterId;
        Stamina = source.Stamina;
        StaminaLastUpdatedAt = source.StaminaLastUpdatedAt;
        StoneFree = source.StoneFree;
        StonePurchase = source.StonePurchase;
        TutorialStep = source.TutorialStep;
        BirthDate = source.BirthDate;
        Star = source.Star;
        CanPlayEndless = source.CanPlayEndless;
        FreeMissionCancelCount = source.FreeMissionCancelCount;
    }
}
