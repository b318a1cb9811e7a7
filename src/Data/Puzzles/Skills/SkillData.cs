namespace Data;

/// <summary>How long a skill acts.</summary>
public enum SkillUseType
{
    None,
    Instant,
    Lasting
}

/// <summary>When the partner's animation belongs to a skill.</summary>
public enum CharacterSkillAnimationType
{
    Start = 1,
    Select,
    SelectEnd
}

/// <summary>A skill of a play: the partner's, or a booster with the number owned.</summary>
public sealed class SkillData(SkillMaster skillMaster, int skillCount, bool isCharacterSkill, int order = 0)
{
    public SkillMaster SkillMaster { get; } = skillMaster;
    public int SkillCount { get; private set; } = skillCount;
    public bool IsCharacterSkill { get; } = isCharacterSkill;
    public int Order { get; } = order;

    public int SkillId => SkillMaster.SkillId;
    public SkillType Type => (SkillType)SkillMaster.SkillType;
    public SkillUseType UseType => SkillEffect.Of(Type)?.UseType ?? SkillUseType.None;
    public CharacterSkillAnimationType AnimationTiming => (CharacterSkillAnimationType)SkillMaster.AnimationTiming;
    public bool AnimationLoop => SkillMaster.AnimationLoop > 0;

    /// <summary>The tiles on which it acts leave the board, and count as taken.</summary>
    public bool TakesTiles => SkillEffect.Of(Type) is { IsDropSelectList: true };

    public bool IsUseSkill => IsCharacterSkill || SkillCount >= 1;

    public void SubSkillCount() => SkillCount--;

    /// <summary>The place of a booster's button, by the kind of item.</summary>
    public static int GetItemOrder(int itemType) => itemType switch
    {
        RulesDefine.ITEM_TYPE_HINT => 1,
        RulesDefine.ITEM_TYPE_SHUFFLE => 2,
        RulesDefine.ITEM_TYPE_SWAP => 3,
        RulesDefine.ITEM_TYPE_PELLOWIND => 4,
        _ => 100
    };
}
