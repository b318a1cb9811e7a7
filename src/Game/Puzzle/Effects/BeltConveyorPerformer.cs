namespace Game;

/// <summary>A great belt slides in under the tiles, gathers them and carries all away.</summary>
public sealed class BeltConveyorPerformer : Component
{
    const float Start = -9, Entry = 0.7f, Ready = 0.9f, Gather = 0.5f, Transport = 1.6f, Way = 8.5f;

    [Wired] Node baseTransform = null!;
    [Wired] Node belt = null!;
    [Wired] Particles dust = null!;

    public async Task Carry(IReadOnlyCollection<TileDisplay> displays)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_CONVEYOR_ON);
        Node.Visible = true;
        belt.Position = default;
        baseTransform.Position = baseTransform.Position with { X = Start };
        Sequence.On(this)
            .Then(baseTransform.MoveXTo(0, Entry, Ease.OutCubic))
            .Then(baseTransform.MoveBy(new(-0.15f, 0), 0.08f)).Then(baseTransform.MoveBy(new(0.15f, 0), 0.1f));
        foreach (var display in displays) Hop(display);
        await Wait.Seconds(Ready);
        if (displays.Count > 0)
        {
            SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_CONVEYOR_TRANSPORT_02);
            dust.Play();
            Run();
            foreach (var display in displays) Attract(display);
            await Wait.Seconds(Transport);
            dust.Stop();
        }
        Leave().Forget();
    }

    protected override void OnCreate() => Node.Visible = false;

    /// <summary>The belt's edge lifts each tile as it passes below.</summary>
    static void Hop(TileDisplay display)
    {
        var passes = Entry * (1 - MathF.Cbrt(Math.Clamp((3.75f - display.Node.WorldPosition.X) / -Start, 0, 1)));
        display.Hover(0.35f, 0.1f);
        Sequence.On(display)
            .At(passes, display.Node.MoveBy(new(0, 0.22f), 0.1f)).At(passes + 0.1f, display.Node.MoveBy(new(0, -0.22f), 0.12f, Ease.InQuad))
            .At(passes + 0.22f, () => display.Hover(0, 0.06f));
    }

    /// <summary>A jerk, then the belt runs at the pace of what lies on it.</summary>
    void Run() => Sequence.On(belt)
        .Then(belt.MoveBy(new(0.2f, 0), 0.1f, Ease.Linear)).Then(belt.MoveBy(new(-0.2f, 0), 0.1f, Ease.Linear))
        .Wait(Gather - 0.1f).Then(belt.MoveBy(new(-Way, 0), Transport - Gather - 0.1f, Ease.InSine));

    void Attract(TileDisplay display)
    {
        var random = Loop.Random;
        Vector2 place = display.Node.WorldPosition, centre = baseTransform.WorldPosition;
        var gathered = centre + 0.7f * (place - centre) + new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 0.4f;
        Sequence.On(display)
            .At(0, display.Node.MoveBy(new(0.2f, 0), 0.1f, Ease.Linear)).At(0.1f, display.Node.MoveBy(new(-0.2f, 0), 0.1f, Ease.Linear))
            .At(0.2f, display.Node.JumpTo(gathered, 0.35f, 1, Gather - 0.1f, Ease.InOutSine, world: true))
            .At(0.2f, display.Picture.TurnTo(random.Next(-16, 17), Gather - 0.1f))
            .At(Gather + 0.1f, display.Node.MoveBy(new(-Way, 0), Transport - Gather - 0.1f, Ease.InSine))
            .At(Gather + 0.1f, display.Picture.ShakeTurn(5, 6, 0.9f));
    }

    async Task Leave()
    {
        await Wait.For(baseTransform.MoveXTo(Start, 0.5f, Ease.InCubic));
        Node.Visible = false;
    }
}
