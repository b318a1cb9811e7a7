namespace Data;

/// <summary>What a running skill changes in the rules.</summary>
public sealed class SkillValue
{
    /// <summary>Extra combo steps for each pair the player takes.</summary>
    public int SkillAddCombo { get; private set; }

    /// <summary>Extra seconds for each pair the player takes.</summary>
    public int SkillAddTime { get; private set; }

    /// <summary>Speed of the clock.</summary>
    public float SkillTimeRate { get; private set; } = 1;

    /// <summary>Taps go to the skill.</summary>
    public bool IsSkillSelect { get; private set; }

    /// <summary>The skill reacts whenever tiles were removed.</summary>
    public bool IsSkillDrop { get; private set; }

    public void SetValue(int addCombo = 0, int addTime = 0, float timeRate = 1, bool isSkillSelect = false, bool isSkillDrop = false) =>
        (SkillAddCombo, SkillAddTime, SkillTimeRate, IsSkillSelect, IsSkillDrop) = (addCombo, addTime, timeRate, isSkillSelect, isSkillDrop);

    public void Reset() => SetValue();
}
