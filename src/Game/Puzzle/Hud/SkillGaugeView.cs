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

    Tween? filling, glowing;

    public Node Button => skillButton.Node;

    public void SetSkill(string? name, Sprite? icon, Func<Task> use)
    {
        skillNameText.Value = name ?? "";
        skillIcon.Sprite = icon;
        skillButton.OnClick(use);
    }

    /// <summary>Tells what the skill waits for.</summary>
    public void SetHint(string hint) => skillHintText.Value = hint;

    /// <summary>Only the ring, beside the boosters, where a queue needs the place above them.</summary>
    public void JoinBoosters(bool isJoined)
    {
        plate.Visible = !isJoined;
        (Node.Scale, Node.Position) = isJoined ? (new Vector2(0.82f), new Vector2(-61, -577)) : (Vector2.One, new(126, -431));
    }

    /// <param name="share">1: the skill can be used.</param>
    public void DrawSkillGauge(float share)
    {
        filling?.Stop();
        filling = Tween.Value(skillGaugeImage.Fill.Share, share, 0.2f, value => skillGaugeImage.Fill = new(FillDirection.Round, value));
        skillShareText.Value = $"{(int)(share * 100)}%";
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

    protected override void OnCreate() => SetEnabled(false);
}
