/*
 * Shows a badge for the running skill: Show fills and places it, Beat makes it pop, and Hide
 * shrinks it away. The badge's visibility is the state they share, so Beat and Hide do nothing
 * while it is hidden.
 */
namespace Game;

/// <summary>Stands beside clock or combo while a skill changes what pairs bring, and says by how much.</summary>
public sealed class SkillBonusView : Component
{
    [Wired] Node atClock = null!;
    [Wired] Node atCombo = null!;
    [Wired] Node badge = null!;
    [Wired] Image plate = null!;
    [Wired] Image sign = null!;
    [Wired] Text bonusText = null!;

    public void Show(SkillType type, SkillValue value)
    {
        // The combo text adds one to SkillAddCombo, so 2 reads as +3. Other skill types give null,
        // which leaves the badge as it is.
        var bonus = type switch
        {
            SkillType.TimeWait => "ストップ",
            SkillType.SlowMotion => $"×{value.SkillTimeRate:0.#}",
            SkillType.ReverseTime => $"+{value.SkillAddTime}びょう",
            SkillType.ComboUp => $"+{1 + value.SkillAddCombo}コンボ",
            _ => null
        };
        if (bonus is null) return;
        bonusText.Value = bonus;
        plate.Tint = SkillLook.ColorOf(type);
        sign.Sprite = SkillLook.SignOf(type);
        badge.Position = (type == SkillType.ComboUp ? atCombo : atClock).Position;
        badge.Visible = true;
        // Starts from zero size, so that the badge grows into view.
        badge.Scale = default;
        badge.ScaleTo(1, 0.35f, Ease.OutBack);
    }

    /// <summary>A pair has brought the bonus.</summary>
    public void Beat()
    {
        if (!badge.Visible) return;
        badge.Scale = new(1.3f);
        badge.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    public void Hide()
    {
        // Hidden only after shrinking, so a Beat in between still finds it visible.
        if (badge.Visible) Sequence.On(this).Then(badge.ScaleTo(0, 0.2f, Ease.InBack)).Done(() => badge.Visible = false);
    }

    protected override void OnCreate() => badge.Visible = false;
}
