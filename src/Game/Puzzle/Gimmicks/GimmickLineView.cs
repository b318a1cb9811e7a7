using App;

namespace Puzzles;

/// <summary>The car beside the queue: it shows how many tiles wait, and at the end it pushes the whole board away.</summary>
public sealed class GimmickLineView : Component
{
    const float StepOfCar = 0.75f, Drive = 1.5f, Far = 8;

    [Wired] Node lineCar = null!;
    [Wired] Node lineGimmickCountObject = null!;
    [Wired] Text lineGimmickCountText = null!;
    [Wired] Particles dust = null!;
    [Wired] EffectPool hits = null!;

    Vector2 start;
    int shown = -1;

    protected override void OnCreate() => start = lineCar.Position;

    /// <summary>Stands beside the queue of a new board.</summary>
    public void Park(int count)
    {
        Node.Visible = lineCar.Visible = count > 0;
        lineCar.StopTweens();
        (lineCar.Position, lineCar.Scale, shown) = (start, Vector2.One, -1);
    }

    /// <summary>Shows the queue as it is now.</summary>
    public void SetLineCount(int count)
    {
        lineGimmickCountObject.Visible = count > PuzzleConst.LINE_GIMMICK_TILE_MAX;
        lineGimmickCountText.Value = $"+{count - PuzzleConst.LINE_GIMMICK_TILE_MAX}";
        int seen = Math.Min(count, PuzzleConst.LINE_GIMMICK_TILE_MAX);
        if (seen == shown) return;
        if (shown >= 0) SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_LINEGIMMICK_ADD);
        shown = seen;
        lineCar.MoveXTo(start.X - (PuzzleConst.LINE_GIMMICK_TILE_MAX - seen) * StepOfCar, 0.5f, Ease.OutBack);
    }

    /// <summary>The car jumps beside the board and drives through it; each tile flies when the bumper reaches it.</summary>
    public async Task Carry(IReadOnlyCollection<TileDisplay> displays)
    {
        lineGimmickCountObject.Visible = false;
        await Wait.For(Sequence.On(this).Then(lineCar.MoveBy(new(-0.4f, 0), 0.25f)).Then(lineCar.MoveBy(new(0.3f, 0), 0.15f)));
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_LINEGIMMICK_ON);
        var beside = new Vector2(4.3f, 0.9f);
        await Wait.For(Sequence.On(this)
            .At(0, lineCar.JumpTo(beside, 2.4f, 1, 0.55f, world: true)).At(0, lineCar.ScaleTo(2.6f, 0.55f))
            .At(0.55f, lineCar.ScaleTo(new Vector2(2.9f, 2.2f), 0.08f)).At(0.63f, lineCar.ScaleTo(2.6f, 0.16f, Ease.OutBack)));
        dust.Play();
        foreach (var display in displays) Push(display, beside.X - 1.6f);
        await Wait.For(lineCar.MoveBy(new(-2 * Far + 3, 0), Drive, Ease.InSine));
        dust.Stop();
        lineCar.Visible = false;
    }

    void Push(TileDisplay display, float bumper)
    {
        const float way = 2 * Far - 3;
        var place = display.Node.WorldPosition;
        float share = Math.Clamp((bumper - place.X) / way, 0, 1), reached = Drive * MathF.Acos(1 - share) / (MathF.PI / 2);
        var random = Loop.Random;
        Sequence.On(display)
            .Wait(reached)
            .Do(() =>
            {
                display.Node.Order = 900;
                if (random.Next(4) == 0) hits.Run(place);
            })
            .Then(display.Node.JumpTo(new(place.X - 9 - random.NextSingle() * 2, place.Y + random.NextSingle() * 5 - 1.5f), 1 + random.NextSingle(), 1, 0.75f, Ease.Linear, world: true))
            .With(display.Picture.TurnBy(random.Next(-260, 260), 0.75f, Ease.Linear));
    }
}
