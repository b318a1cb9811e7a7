namespace Game;

/// <summary>What tells the skills apart on the screen: each has a sign, a colour and a voice of its own.</summary>
static class SkillLook
{
    static readonly Dictionary<SkillType, Color> Colors = new()
    {
        [SkillType.Undo] = Rgb(0xB98448), [SkillType.ComboFever] = Rgb(0xF2684A), [SkillType.Helper] = Rgb(0xF7B52E),
        [SkillType.TimeWait] = Rgb(0x7C9CE0), [SkillType.DoubleGet] = Rgb(0xF08A3C), [SkillType.Slide] = Rgb(0x5FB56B),
        [SkillType.Drop] = Rgb(0xF78FB0), [SkillType.ComboUp] = Rgb(0x6CBF3C), [SkillType.TileChange] = Rgb(0xE8852A),
        [SkillType.ReverseTime] = Rgb(0xF07FA8), [SkillType.SlowMotion] = Rgb(0x3FB8B0)
    };

    /// <summary>Skills that partners have; boosters are known by their own pictures.</summary>
    public static IEnumerable<SkillType> Partners => Colors.Keys;

    public static Color ColorOf(SkillType type) => Colors.GetValueOrDefault(type, Rgb(0xFFE45A));

    public static Sprite? SignOf(SkillType type) => Resources.Get<Sprite>($"puzzle/skill{(int)type}");

    /// <summary>Heard when the skill acts.</summary>
    public static string VoiceOf(SkillType type) => $"{SeName.SE_SKILL_VOICE}{type.ToString().ToLowerInvariant()}_wav";

    static Color Rgb(int value) => new((value >> 16) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);
}
