/*
 * Numbers the skills by position, None 0 to Helper 15; an insertion shifts later values.
 */
namespace Data;

/// <summary>What a skill does.</summary>
public enum SkillType
{
    None,
    Undo,
    Shuffle,
    Swap,
    Hint,
    PelloWind,
    ComboFever,
    TimeWait,
    DoubleGet,
    Slide,
    Drop,
    ComboUp,
    TileChange,
    ReverseTime,
    SlowMotion,
    Helper,
}
