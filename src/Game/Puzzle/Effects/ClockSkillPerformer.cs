namespace Game;

/// <summary>The clock of the skills of time: it shows what happens to it, then flies to the gauge and announces its arrival.</summary>
public sealed class ClockSkillPerformer : Component
{
    [Wired] Node clock = null!;
    [Wired] Node hand = null!;
    [Wired] Image sign = null!;
    [Wired] Text clockText = null!;
    [Wired] Node goal = null!;
    [Wired] Particles sparks = null!;

    public async Task Run(SkillType type)
    {
        if (type is not (SkillType.TimeWait or SkillType.ReverseTime or SkillType.SlowMotion)) return;
        Node.Visible = true;
        Node.Alpha = 1;
        (clock.Position, clock.Scale, clock.Rotation, hand.Rotation) = (default, default, 0, 0);
        sign.Sprite = sparks.Sprite = SkillLook.SignOf(type);
        (sign.Node.Scale, sign.Node.Rotation, sign.Node.Position) = (default, 0, default);
        clockText.Value = type switch
        {
            SkillType.TimeWait => "タイムストップ！",
            SkillType.ReverseTime => "タイムバック！",
            _ => "スローモーション！"
        };
        (clockText.Node.Scale, clockText.Node.Alpha) = (default, 1);
        sparks.Play();
        var show = Sequence.On(this).At(0, clock.ScaleTo(1, 0.35f, Ease.OutBack)).At(0.1f, clockText.ScaleTo(1, 0.25f, Ease.OutBack));
        switch (type)
        {
            case SkillType.TimeWait: // It nods off and snores beside its bells.
                const float lying = -62;
                (sign.Node.Rotation, sign.Node.Position) = (-lying, new(-70, 230));
                show.At(0, hand.TurnBy(-160, 0.5f)).At(0.3f, clock.TurnTo(lying, 0.35f, Ease.OutBack)).At(0.5f, sign.ScaleTo(0.4f, 0.3f, Ease.OutBack));
                break;
            case SkillType.ReverseTime:
                show.At(0, hand.TurnBy(1080, 0.9f, Ease.InOutQuad)).At(0.1f, clock.TurnBy(360, 0.8f, Ease.InOutBack));
                break;
            case SkillType.SlowMotion: // It runs in a large wheel.
                show.At(0, sign.ScaleTo(1, 0.35f, Ease.OutBack)).At(0, sign.Node.TurnBy(-80, 1, Ease.Linear)).At(0, hand.TurnBy(-120, 1, Ease.Linear));
                break;
        }
        await Wait.For(show.At(0.95f, clockText.Node.FadeTo(0, 0.15f)));
        await Wait.For(Sequence.On(this).At(0, clock.MoveTo(goal.WorldPosition, 0.4f, Ease.InQuad, world: true)).At(0, clock.ScaleTo(0.16f, 0.4f, Ease.InQuad)));
        Sequence.On(this).Then(clock.ScaleTo(0.24f, 0.12f)).Then(Node.FadeTo(0, 0.2f)).Done(() => Node.Visible = false);
    }

    protected override void OnCreate() => Node.Visible = false;
}
