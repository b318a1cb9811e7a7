/*
 * Describes one puzzle skill as a MessagePack map with string keys. Several columns are plain
 * integers with a meaning of their own: SkillType and SelectType are enum numbers that a reader
 * casts, and Value is a scaled number that is read through GetValue.
 */
using MessagePack;

namespace Data;

/// <summary>A skill of a character or an item in the puzzle.</summary>
[MessagePackObject]
public sealed record SkillMaster
{
    [Key("skill_id"), MasterKey] public int SkillId { get; init; }
    [Key("skill_name")] public string? SkillName { get; init; }

    /// <summary>A <see cref="SkillType"/>.</summary>
    [Key("skill_type")] public int SkillType { get; init; }
    [Key("time")] public int Time { get; init; }

    /// <summary>A <see cref="SelectType"/>.</summary>
    [Key("select_type")] public int SelectType { get; init; }
    [Key("select_count")] public int SelectCount { get; init; }

    /// <summary>In hundredths; see <see cref="GetValue"/>.</summary>
    [Key("value")] public int Value { get; init; }
    [Key("gauge_max_count")] public int GaugeMaxCount { get; init; }
    /// <summary>
    /// The serialized key is spelled gause_add_point and has to match the data, whatever the
    /// property is called.
    /// </summary>
    [Key("gause_add_point")] public int GaugeAddPoint { get; init; }

    /// <summary>In percent.</summary>
    [Key("fever_rate")] public int FeverRate { get; init; }
    [Key("way_of_increase")] public string? WayOfIncrease { get; init; }
    [Key("detail")] public string? Detail { get; init; }
    [Key("animation_timing")] public int AnimationTiming { get; init; }
    [Key("animation_loop")] public int AnimationLoop { get; init; }
    [Key("memo")] public string? Memo { get; init; }

    /// <summary>
    /// Divides by a float so that the fraction survives: 150 gives 1.5, where integer division
    /// would give 1.
    /// </summary>
    public float GetValue() => Value / 100f;
}
