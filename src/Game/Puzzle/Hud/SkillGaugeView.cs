namespace Game;

/// <summary>The partner's skill: a ring that pairs fill, and a button that glows when it is full.</summary>
public sealed class SkillGaugeView : Component
{
    [Wired] Node plate = null!;
    [Wired] CustomButton skillButton = null!;
    [Wired] Image skillGaugeImage = null!;
    [Wired] Image skillIcon = null!;
    [Wired] Image skillGlow = null!;
    [Wired] Text skillNameText = null!;
    [Wired] Text skillHintText = null!;
    [Wired] Text skillShareText = null!;
    [Setting] public Sprite? SkillButtonOn { get; set; }
    [Setting] public Sprite? SkillButtonOff { get; set; }

    readonly Subject<Unit> pressed = new();
    Tween? filling, glowing;

    public Observable<Unit> Pressed => pressed;
    public Node Button => skillButton.Node;

    public void SetSkill(string? name, Sprite? icon)
    {
        skillNameText.Value = name ?? "";
        skillIcon.Sprite = icon;
    }

    /// <summary>Only the ring, beside the boosters, where a queue needs the place above them.</summary>
    public void JoinBoosters(bool isJoined)
    {
        plate.Visible = !isJoined;
        (Node.Scale, Node.Position) = isJoined ? (new Vector2(0.82f), new Vector2(-61, -577)) : (Vector2.One, new(126, -431));
    }

    public void DrawSkillGauge(int count, int max, int pairPoints, bool isRunning, bool isFever)
    {
        var share = max > 0 ? Math.Min(1, count / (float)max) : 0;
        filling?.Stop();
        filling = Tween.Value(skillGaugeImage.Fill.Share, share, 0.2f, value => skillGaugeImage.Fill = new(FillDirection.Round, value));
        skillShareText.Value = $"{(int)(share * 100)}%";
        var missing = pairPoints > 0 ? (int)Math.Ceiling((max - count) / (float)pairPoints) : 0;
        skillHintText.Value = isRunning ? "スキル発動中！" : share >= 1 ? isFever ? "フィーバーのあとで使えるよ" : "タップして使えるよ！" : max > 0 ? $"あと{missing}ペアで使えるよ" : "";
    }

    /// <summary>The press that lets the skill go: a flash, and the button springs back.</summary>
    public void Spend()
    {
        skillButton.Node.Scale = new(0.8f);
        skillButton.Node.ScaleTo(1, 0.3f, Ease.OutBack);
        skillGlow.Node.Visible = true;
        (skillGlow.Node.Alpha, skillGlow.Node.Scale) = (1, Vector2.One);
        skillGlow.Node.ScaleTo(2.2f, 0.4f);
        skillGlow.Node.FadeTo(0, 0.4f);
    }

    /// <summary>Glows and pulses while the skill can be used.</summary>
    public void SetEnabled(bool isActive)
    {
        skillButton.Interactable = isActive;
        skillButton.OverrideSprite = isActive ? SkillButtonOn : SkillButtonOff;
        skillIcon.MaskAmount = isActive ? 0 : 0.2f;
        if (isActive == glowing is { IsRunning: true }) return;
        glowing?.Stop();
        skillGlow.Node.Visible = isActive;
        skillButton.Node.Scale = Vector2.One;
        if (!isActive) return;
        skillGlow.Node.Alpha = 0.7f;
        glowing = Sequence.On(this)
            .At(0, () => (skillGlow.Node.Alpha, skillGlow.Node.Scale) = (0.9f, new(0.8f)))
            .At(0, skillGlow.Node.FadeTo(0, 0.7f)).At(0, skillGlow.Node.ScaleTo(1.5f, 0.7f))
            .At(0, skillButton.Node.ScaleTo(1.1f, 0.2f)).At(0.2f, skillButton.Node.ScaleTo(1, 0.2f))
            .At(1.1f, () => { })
            .Loop();
    }

    protected override void OnCreate()
    {
        skillButton.OnClick(() => pressed.OnNext(Unit.Default));
        SetEnabled(false);
    }
}
