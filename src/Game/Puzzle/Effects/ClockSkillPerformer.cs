namespace Puzzles;

/// <summary>The clock of the skills of time: it shows what happens to it, then flies to the gauge and announces its arrival.</summary>
public sealed class ClockSkillPerformer : Component
{
    [Wired] Node clock = null!;
    [Wired] Node hand = null!;
    [Wired] Node ice = null!;
    [Wired] Text clockText = null!;
    [Wired] Node goal = null!;
    [Wired] Particles sparks = null!;

    public async Task Run(SkillType type)
    {
        if (type is not (SkillType.TimeWait or SkillType.ReverseTime or SkillType.SlowMotion)) return;
        Node.Visible = true;
        Node.Alpha = 1;
        (clock.Position, clock.Scale, clock.Rotation, hand.Rotation) = (default, default, 0, 0);
        ice.Alpha = 0;
        clockText.Value = type switch
        {
            SkillType.TimeWait => "タイムストップ！",
            SkillType.ReverseTime => "タイムバック！",
            _ => "スローモーション！"
        };
        (clockText.Node.Scale, clockText.Node.Alpha) = (default, 1);
        sparks.Play();
        var show = Sequence.On(this).At(0, clock.ScaleTo(1, 0.35f, Ease.OutBack)).At(0.1f, clockText.ScaleTo(1, 0.25f, Ease.OutBack));
        if (type == SkillType.TimeWait) show.At(0, hand.TurnBy(-200, 0.5f)).At(0.5f, ice.FadeTo(1, 0.15f)).At(0.5f, clock.ShakeTurn(10, 8, 0.3f));
        else show.At(0, hand.TurnBy(type == SkillType.ReverseTime ? 1080 : -180, 1, Ease.InOutQuad));
        await Wait.For(show.At(0.95f, clockText.Node.FadeTo(0, 0.15f)));
        await Wait.For(Sequence.On(this).At(0, clock.MoveTo(goal.WorldPosition, 0.4f, Ease.InQuad, world: true)).At(0, clock.ScaleTo(0.16f, 0.4f, Ease.InQuad)));
        Sequence.On(this).Then(clock.ScaleTo(0.24f, 0.12f)).Then(Node.FadeTo(0, 0.2f)).Done(() => Node.Visible = false);
    }

    protected override void OnCreate() => Node.Visible = false;
}
