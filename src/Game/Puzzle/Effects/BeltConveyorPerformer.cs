using App;

namespace Puzzles;

/// <summary>A great belt slides in under the board and carries all tiles away.</summary>
public sealed class BeltConveyorPerformer : Component
{
    const float GoalX = 0, StartX = -9, Transport = 1.6f, Exit = -6;

    [Wired] Node baseTransform = null!;
    [Wired] Node[] belts = [];
    [Wired] Particles[] dust = [];

    bool isMoving;

    /// <summary>Moves the belt in, lets the tiles drop onto it, and takes them off to the left.</summary>
    public async Task Carry(IReadOnlyCollection<TileDisplay> displays)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_CONVEYOR_ON);
        Node.Visible = true;
        baseTransform.Position = new(StartX, baseTransform.Position.Y);
        await Wait.For(Sequence.On(this)
            .Then(baseTransform.MoveXTo(GoalX, 0.7f, Ease.OutCubic))
            .Then(baseTransform.MoveBy(new(-0.2f, 0), 0.1f)).Then(baseTransform.MoveBy(new(0.2f, 0), 0.1f)));
        if (displays.Count > 0)
        {
            SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_CONVEYOR_TRANSPORT_02);
            isMoving = true;
            foreach (var grains in dust) grains.Play();
            foreach (var display in displays) Attract(display);
            await Wait.Seconds(Transport + 0.2f);
            foreach (var grains in dust) grains.Stop();
        }
        Leave().Forget();
    }

    protected override void OnCreate() => Node.Visible = false;

    protected override void OnUpdate(float dt)
    {
        if (!isMoving) return;
        const float tile = 0.75f, speed = 7;
        foreach (var belt in belts) belt.Position = belt.Position with { X = (belt.Position.X - speed * dt) % tile };
    }

    /// <summary>Tiles fall onto the nearest of the belt's lanes and ride off, the left ones first.</summary>
    void Attract(TileDisplay display)
    {
        var random = Loop.Random;
        var place = display.Node.WorldPosition;
        var lane = belts.MinBy(belt => Math.Abs(belt.WorldPosition.Y - place.Y))!.WorldPosition.Y + 0.35f + 0.1f * random.NextSingle();
        var landing = new Vector2(place.X * 0.9f + 0.2f * random.NextSingle(), lane);
        display.Node.Order = 500 + (int)(-lane * 20);
        Sequence.On(display)
            .At(0, display.Node.MoveBy(new(0.12f, 0), 0.1f))
            .At(0.1f, display.Node.JumpTo(landing, 0.5f, 1, 0.35f, Ease.InOutQuad, world: true))
            .At(0.1f, display.Picture.ScaleTo(0.82f, 0.35f))
            .At(0.45f, display.Picture.ShakeTurn(7, 5, 1))
            .At(0.5f, display.Node.MoveTo(new Vector2(Exit - 2, lane), Transport - 0.4f, Ease.InQuad, world: true));
    }

    async Task Leave()
    {
        await Wait.For(baseTransform.MoveXTo(StartX, 0.6f, Ease.InCubic));
        isMoving = false;
        Node.Visible = false;
    }
}
