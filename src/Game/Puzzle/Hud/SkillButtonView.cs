namespace Game;

/// <summary>The button of a booster: its icon, how many are left, and whether it can be used now.</summary>
public sealed class SkillButtonView : Component
{
    const int SKILL_COUNT_TEXT_MAX = 99;

    [Wired] CustomButton itemButton = null!;
    [Wired] Image itemImage = null!;
    [Wired] Image itemCountBadge = null!;
    [Wired] Text itemCountText = null!;
    [Wired] Text itemNameText = null!;
    [Setting] public Sprite? BasketOn { get; set; }
    [Setting] public Sprite? BasketOff { get; set; }

    int nowSkillCount;

    public Image ItemImage => itemImage;

    public void SetButtonData(Sprite? sprite, string? name, int skillCount, Func<SkillButtonView, Task> use)
    {
        itemImage.Sprite = sprite;
        itemNameText.Value = name ?? "";
        UpdateSkillCount(skillCount);
        SetEnabled(true);
        itemButton.OnClick(() => use(this));
    }

    public void UpdateSkillCount(int count)
    {
        nowSkillCount = count;
        itemCountText.Value = $"{Math.Clamp(count, 0, SKILL_COUNT_TEXT_MAX)}";
        itemCountText.Style = count > 0 ? "onColor" : "onOff";
        itemCountBadge.MaskAmount = count > 0 ? 0 : 0.85f;
    }

    /// <summary>An empty or switched-off basket is pale, and what lies in it dark.</summary>
    public void SetEnabled(bool isActive)
    {
        var isFull = isActive && nowSkillCount > 0;
        itemButton.Interactable = isActive;
        itemButton.OverrideSprite = isFull ? BasketOn : BasketOff;
        itemImage.Mask = Color.Black;
        itemImage.MaskAmount = isFull ? 0 : 0.35f;
        itemImage.Node.Alpha = isFull ? 1 : 0.6f;
    }
}
