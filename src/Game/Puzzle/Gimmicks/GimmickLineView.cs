/*
 * Stages the waiting car from its parking place to its drive through the board. Park resets
 * everything for a new board, SetLineCount moves the car as the queue grows, and Carry plays the
 * finale. Carry leaves the car moved, enlarged and hidden and the tray faded, so Park has to run
 * before the next board is shown. The field shown holds the last count displayed, with -1 for none
 * yet.
 */
namespace Game;

/// <summary>The queue and the car that waits for it: it tells how many tiles are missing, and at the end it drives through the whole board.</summary>
public sealed class GimmickLineView : Component
{
    /// <summary>
    /// Warming, Leap and Drive are seconds; StepOfCar and Way are distances. Bumper is how far the
    /// enlarged car's front reaches to the left of its middle.
    /// </summary>
    const float StepOfCar = 0.75f, Warming = 0.65f, Leap = 0.5f, Drive = 1.4f, Way = 11, Size = 2.7f, Bumper = 2.4f;

    static readonly Vector2 Beside = new(4.2f, 0.5f);

    [Wired] Node tray = null!;
    [Wired] Node lineCar = null!;
    [Wired] Node car = null!;
    [Wired] Node ground = null!;
    [Wired] Node lineGimmickCountObject = null!;
    [Wired] Text lineGimmickCountText = null!;
    [Wired] Node balloon = null!;
    [Wired] Text missingText = null!;
    [Wired] Particles exhaust = null!;
    [Wired] Particles dust = null!;
    [Wired] EffectPool hits = null!;

    Vector2 start;
    int shown = -1;

    /// <summary>
    /// Taken before anything moves the car, because Park and SetLineCount both measure from this
    /// place.
    /// </summary>
    protected override void OnCreate() => start = lineCar.Position;

    /// <summary>Stands beside the queue of a new board.</summary>
    public void Park(int count)
    {
        Node.StopTweens();
        Node.Visible = lineCar.Visible = balloon.Visible = count > 0;
        (lineCar.Position, lineCar.Scale, balloon.Scale, car.Rotation, tray.Alpha, shown) = (start, Vector2.One, Vector2.One, 0, 1, -1);
    }

    /// <summary>Shows the queue as it is now.</summary>
    public void SetLineCount(int count)
    {
        lineGimmickCountObject.Visible = count > PuzzleConst.LINE_GIMMICK_TILE_MAX;
        lineGimmickCountText.Value = $"+{count - PuzzleConst.LINE_GIMMICK_TILE_MAX}";
        // An unchanged count ends here, so repeated updates replay neither sound nor movement.
        if (count == shown) return;
        missingText.Value = $"あと{count}";
        // The first count after Park appears silently, since shown is still -1.
        if (shown >= 0)
        {
            SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_LINEGIMMICK_ADD);
            Sequence.On(balloon).Then(balloon.ScaleTo(1.25f, 0.1f)).Then(balloon.ScaleTo(1, 0.2f, Ease.OutBack));
        }
        shown = count;
        var seen = Math.Min(count, PuzzleConst.LINE_GIMMICK_TILE_MAX);
        // A full row puts the car at start, and each missing tile 0.75 further left: two missing
        // make 1.5. Measuring from start keeps repeated calls from drifting.
        lineCar.MoveXTo(start.X - (PuzzleConst.LINE_GIMMICK_TILE_MAX - seen) * StepOfCar, 0.5f, Ease.OutBack);
    }

    /// <summary>The car warms up, leaps beside the board, so that all tiles hop, and drives through it.</summary>
    public async Task Carry(IReadOnlyCollection<TileDisplay> displays)
    {
        balloon.Visible = false;
        // Not awaited: the delay lets the tray fade just as the car leaps.
        tray.FadeTo(0, 0.3f).Delay(Warming);
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_LINEGIMMICK_ON);
        exhaust.Play();
        await Wait.For(Sequence.On(this).Then(car.ShakeTurn(3, 12, Warming)).With(lineCar.MoveBy(new(0.5f, 0), Warming, Ease.InOutSine)));
        await Wait.For(Sequence.On(this)
            .At(0, car.TurnTo(-12, 0.15f))
            .At(0, lineCar.JumpTo(Beside, 1.6f, 1, Leap, world: true)).At(0, lineCar.ScaleTo(Size, Leap))
            .At(0, ground.MoveBy(new(0, -0.5f), Leap / 2)).At(Leap / 2, ground.MoveBy(new(0, 0.5f), Leap / 2, Ease.InQuad))
            .At(Leap - 0.12f, car.TurnTo(0, 0.12f)));
        // Hops are only started here. Tiles nearer the car go first: x 4 waits 0.072 seconds, x -4
        // waits 0.168.
        foreach (var display in displays) Hop(display);
        await Wait.For(Sequence.On(this)
            .Then(lineCar.ScaleTo(new Vector2(1.1f, 0.82f) * Size, 0.08f)).Then(lineCar.ScaleTo(Size, 0.24f, Ease.OutBack)));

        dust.Play();
        // Has to start together with the drive below, because Push times each tile from this
        // moment.
        foreach (var display in displays) Push(display);
        await Wait.For(Sequence.On(this)
            .At(0, lineCar.MoveBy(new(-Way, 0), Drive, Ease.InSine))
            .At(0, car.TurnTo(5, 0.2f)).At(0.2f, car.ShakeTurn(1.5f, 14, Drive - 0.2f)));
        dust.Stop();
        lineCar.Visible = false;
    }

    static void Hop(TileDisplay display) => Sequence.On(display)
        .Wait(0.012f * (10 - display.Node.WorldPosition.X))
        .Then(display.Node.MoveBy(new(0, 0.2f), 0.1f)).Then(display.Node.MoveBy(new(0, -0.2f), 0.1f, Ease.InQuad));

    /// <summary>Each tile flies when the bumper reaches it; some come close to the eye.</summary>
    void Push(TileDisplay display)
    {
        var random = Loop.Random;
        var place = display.Node.WorldPosition;
        // Turns the InSine drive around to find when the bumper arrives. It starts at 4.2 - 2.4 =
        // 1.8, so a tile at x -3.7 lies 5.5 of 11 along: share 0.5, acos(0.5) is a third of pi,
        // reached after about 0.93 seconds. Tiles right of 1.8 are clamped to 0 and fly at once.
        float share = Math.Clamp((Beside.X - Bumper - place.X) / Way, 0, 1), reached = Drive * MathF.Acos(1 - share) / (MathF.PI / 2);
        var up = (place.Y - Beside.Y) * 0.5f + random.NextSingle() * 2.4f;
        Sequence.On(display)
            .Wait(reached)
            .Do(() =>
            {
                // Raised only when hit, so the tile stays in its own layer until then.
                display.Node.Order = 900 + random.Next(90);
                display.Hover(1.6f, 0.3f);
                if (random.Next(3) == 0) hits.Run(place);
            })
            .Then(display.Node.JumpTo(new(place.X - 9 - random.NextSingle() * 2, place.Y + up), 0.8f + random.NextSingle(), 1, 0.8f, Ease.Linear, world: true))
            .With(display.Picture.ScaleTo(1 + 0.7f * random.NextSingle(), 0.5f))
            .With(display.Picture.TurnBy(random.Next(-260, 260), 0.8f, Ease.Linear));
    }
}
