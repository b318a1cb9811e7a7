/*
 * Shows the state of the play around the board. ManualUpdate reads clock and combo time from the
 * model, while score, combo count, fever and hurry arrive through calls of their own. The fields
 * shownSeconds and shownScore hold what is on screen, so that texts are rewritten only when they
 * change and a new score roll starts from the visible number.
 */
namespace Game;

/// <summary>Everything around the board: clock, score, combo, light, partner, skill and boosters.</summary>
public sealed class PuzzleView : Component
{
    const float GaugeWidthMax = 178, GaugeWidthMin = 26;
    const float BACKGROUND_FADE_TIME = 0.2f;

    [Wired] CustomButton menuButton = null!;
    [Wired] Image timerBarImage = null!;
    [Wired] Image timerIconImage = null!;
    [Wired] Text timerText = null!;
    [Wired] Text scoreText = null!;
    [Wired] ComboView combo = null!;
    [Wired] Node itemButtonPoint = null!;
    [Wired] SkillGaugeView skillGauge = null!;
    [Wired] Node normalBgGroup = null!;
    [Wired] Image kitchen = null!;
    [Wired] Node feverBgGroup = null!;
    [Wired] Node normalTopBg = null!;
    [Wired] Node feverTopBg = null!;
    [Wired] Node comboFeverBanner = null!;
    [Setting] public Sprite? TimerBarNormal { get; set; }
    [Setting] public Sprite? TimerBarLess { get; set; }

    readonly List<SkillButtonView> skillButtonList = [];
    Tween? rolling;
    /// <summary>
    /// Starting at -1 makes the first ManualUpdate write the clock, even at 0 seconds.
    /// </summary>
    int shownSeconds = -1, shownScore;

    public IReadOnlyList<SkillButtonView> SkillButtons => skillButtonList;
    public CustomButton MenuButton => menuButton;
    public SkillGaugeView SkillGauge => skillGauge;
    public Node Clock => timerBarImage.Node;

    protected override void OnCreate()
    {
        comboFeverBanner.Visible = false;
        // The fever layers stay visible but fully transparent, ready for ComboFeverActive to fade
        // them in.
        feverBgGroup.Alpha = feverTopBg.Alpha = 0;
        combo.ComboCount(0);
    }

    public SkillButtonView AddBooster(Sprite? icon, SkillData skill, Func<SkillButtonView, Task> use)
    {
        var button = Resources.Template<SkillButtonView>("Puzzle/Prefabs/SkillButton")!.Copy(itemButtonPoint);
        button.SetButtonData(icon, skill.SkillMaster.SkillName, skill.SkillCount, use);
        skillButtonList.Add(button);
        return button;
    }

    /// <summary>Each country has a kitchen in its own colours; 0 keeps the plain one.</summary>
    public void SetCountry(int countryId)
    {
        // A country without a sprite of its own also keeps the kitchen that is showing.
        if (countryId > 0 && Resources.Get<Sprite>($"puzzle/kitchen{countryId}") is { } own) kitchen.Sprite = own;
    }

    /// <summary>Shows clock and combo as they are in this frame.</summary>
    public void ManualUpdate(PuzzleModel model)
    {
        // A maximum of 0 gives an empty bar instead of a division by zero. With 30 of 60 seconds
        // left the share is 0.5 and the bar 26 + 0.5 * 152 = 102 wide.
        var share = model.GameMaxTime > 0 ? model.GameTime / model.GameMaxTime : 0;
        timerBarImage.Node.Size = timerBarImage.Node.Size with
        {
            X = Math.Clamp(GaugeWidthMin + share * (GaugeWidthMax - GaugeWidthMin), GaugeWidthMin, GaugeWidthMax)
        };
        combo.SetTime(model.ComboTimeShare);
        // Rounded up, so 0.4 seconds still read 0:01 and 0:00 appears only when the time is up.
        var seconds = Math.Max(0, (int)MathF.Ceiling(model.GameTime));
        // The bar above moves in each call; text and shaking icon follow once per second.
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        timerText.Value = $"{seconds / 60}:{seconds % 60:00}";
        if (model.IsLessTime.CurrentValue) timerIconImage.Node.ShakeTurn(14, 6, 0.5f);
    }

    public void SetLessTime(bool isLess)
    {
        timerBarImage.Sprite = isLess ? TimerBarLess : TimerBarNormal;
        timerText.Color = isLess ? new(0.89f, 0.28f, 0.2f) : new(0.353f, 0.227f, 0.157f);
    }

    public void ComboCount(int count) => combo.ComboCount(count);

    /// <summary>The score rolls up to its new value.</summary>
    public void ScoreUpdate(int score)
    {
        const float rollTime = 0.2f;
        // Two rolls at once would both write the text. Stopped on the way from 100 to 200 at 140,
        // the next roll starts from 140.
        rolling?.Stop();
        var from = shownScore;
        rolling = Tween.Value(0, 1, rollTime, share =>
        {
            var value = from + (int)((score - from) * share);
            // Skips rewriting the same number, except 0: shownScore starts at 0, and a first score
            // of 0 would otherwise never be written.
            if (value == shownScore && value != 0) return;
            scoreText.Value = (shownScore = value).ToStringThousandSeparator();
        });
    }

    /// <summary>The kitchen turns into a dance floor, and back.</summary>
    public void ComboFeverActive(bool active)
    {
        normalBgGroup.FadeTo(active ? 0 : 1, BACKGROUND_FADE_TIME);
        normalTopBg.FadeTo(active ? 0 : 1, BACKGROUND_FADE_TIME);
        feverBgGroup.FadeTo(active ? 1 : 0, BACKGROUND_FADE_TIME);
        feverTopBg.FadeTo(active ? 1 : 0, BACKGROUND_FADE_TIME);
        // The end of the fever hides the banner at once, without waiting for its fade.
        if (!active)
        {
            comboFeverBanner.Visible = false;
            return;
        }
        comboFeverBanner.Visible = true;
        // The previous showing has faded the banner to 0, so alpha and scale are set afresh.
        comboFeverBanner.Alpha = 1;
        comboFeverBanner.Scale = new(0.4f);
        // Grows, hops and fades in 1.5 seconds, then hides.
        Sequence.On(comboFeverBanner)
            .Then(comboFeverBanner.ScaleTo(1.1f, 0.2f, Ease.OutBack))
            .Then(comboFeverBanner.JumpTo(comboFeverBanner.Position, 20, 1, 0.3f)).With(comboFeverBanner.ScaleTo(1, 0.2f))
            .Then(comboFeverBanner.FadeTo(0, 1))
            .Done(() => comboFeverBanner.Visible = false);
    }
}
