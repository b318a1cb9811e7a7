/*
 * Holds one animation string per puzzle situation for a character. Each of them is nullable, so a
 * reader has to cope with a missing one. The row of character 1 also serves characters without a
 * row, through FindOrDefaultByCharacterId, so removing it breaks that fallback.
 */
using MessagePack;

namespace Data;

/// <summary>The animations that a character plays beside the puzzle.</summary>
[MessagePackObject]
public sealed record PuzzleModelAnimationMaster
{
    [Key("character_id"), MasterKey] public int CharacterId { get; init; }
    [Key("stay_animation")] public string? StayAnimation { get; init; }
    [Key("combo_fever_animation")] public string? ComboFeverAnimation { get; init; }
    [Key("limited_time_max_animation")] public string? LimitedTimeMaxAnimation { get; init; }
    [Key("hurry_animation")] public string? HurryAnimation { get; init; }
    [Key("surprise_animation")] public string? SurpriseAnimation { get; init; }
    [Key("play_skill_animation")] public string? PlaySkillAnimation { get; init; }
}
