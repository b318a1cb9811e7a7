namespace Game;

/// <summary>The flock: birds circle the board in a ribbon, each takes a bundle of tiles, and one after the other flies off with it.</summary>
public sealed class PellowindGimmickPerformer : Component
{
    const float Arrival = 2.25f, Follows = 0.1f, Lift = 0.45f, Flight = 1, Exit = 1.35f;
    const float Near = 1.7f, Landed = 0.78f, Perch = 0.78f;

    [Wired] WorldImage[] pellowinds = [];
    [Wired] Particles feathers = null!;
    [Wired] EffectPool landings = null!;

    /// <summary>Wings up, wings down.</summary>
    [Setting] public Sprite[] Wings { get; set; } = [];

    public async Task Carry(IReadOnlyCollection<TileDisplay> displays)
    {
        if (displays.Count == 0) return;
        Node.Visible = true;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_PELLOWIND_CHANGE);
        feathers.Play();
        var bundles = Bundles(displays);
        for (var i = 0; i < pellowinds.Length; i++)
        {
            pellowinds[i].Node.Visible = i < bundles.Length;
            if (i < bundles.Length) Arrive(pellowinds[i], Grip(bundles[i]), i * Follows, Arrival - (bundles.Length - 1 - i) * Follows);
        }
        await Wait.Seconds(Arrival);

        for (var i = 0; i < bundles.Length; i++) Raise(pellowinds[i], bundles[i]);
        await Wait.Seconds(Lift);

        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_PELLOWIND);
        for (var i = 0; i < bundles.Length; i++) Leave(pellowinds[i], bundles[i], 0.45f * i / bundles.Length);
        await Wait.Seconds(Exit);
        feathers.Stop();
        Node.Visible = false;
    }

    protected override void OnCreate() => Node.Visible = false;

    /// <summary>Each beats its wings at its own moment.</summary>
    protected override void OnUpdate(float dt)
    {
        const float beat = 0.09f;
        for (var i = 0; i < pellowinds.Length; i++) pellowinds[i].Sprite = Wings[((int)(Time.Now / beat) + i) % Wings.Length];
    }

    /// <summary>Neighbouring tiles for each bird, those on the left first.</summary>
    TileDisplay[][] Bundles(IReadOnlyCollection<TileDisplay> displays)
    {
        int birds = Math.Min(pellowinds.Length, displays.Count), columns = (int)MathF.Ceiling(MathF.Sqrt(birds));
        return [.. displays.OrderBy(display => display.Node.WorldPosition.X).Chunk((displays.Count + columns - 1) / columns)
            .SelectMany(column => column.OrderByDescending(display => display.Node.WorldPosition.Y).Chunk((column.Length + birds / columns - 1) / (birds / columns)))];
    }

    /// <summary>A bird sits on the upper edge of its highest tile.</summary>
    static Vector2 Grip(TileDisplay[] bundle) =>
        new(bundle.Average(display => display.Node.WorldPosition.X), bundle.Max(display => display.Node.WorldPosition.Y) + Perch);

    /// <summary>Comes from the lower right, close to the eye, goes once round the board and lands.</summary>
    void Arrive(WorldImage bird, Vector2 grip, float start, float end)
    {
        bird.Node.WorldPosition = new(5.4f, -2.6f);
        bird.Node.Rotation = 0;
        bird.Node.Scale = new(Near);
        Vector2[] way = [new(1.2f, -2.9f), new(-2.7f, -1), new(-2.2f, 3.2f), new(0.6f, 4.4f), grip + new Vector2(0.8f, 0.9f), grip];
        Sequence.On(bird)
            .At(start, bird.Follow(way, end - start, Ease.InOutSine, world: true))
            .At(start, bird.ScaleTo(Landed, end - start, Ease.InOutSine))
            .At(start, bird.TurnTo(-14, 0.4f)).At(end - 0.3f, bird.TurnTo(0, 0.3f))
            .At(end, () => landings.Run(grip - new Vector2(0, Perch / 2)))
            .At(end, bird.ScaleTo(new Vector2(Landed * 1.2f, Landed * 0.8f), 0.06f)).At(end + 0.06f, bird.ScaleTo(Landed, 0.16f, Ease.OutBack));
    }

    /// <summary>Sinks a little under the weight, then the bundle comes off the table and sways.</summary>
    static void Raise(WorldImage bird, TileDisplay[] bundle)
    {
        var grip = bird.Node.WorldPosition;
        Hoist(bird.Node, default);
        foreach (var display in bundle)
        {
            display.Node.Order = 700 + display.Tile.SortValue / 4;
            Hoist(display.Node, 0.25f * (grip - display.Node.WorldPosition));
            display.Hover(1, Lift);
            display.Picture.ShakeTurn(11, 4, Lift + Exit);
        }

        static void Hoist(Node node, Vector2 closer) => Sequence.On(node).Then(node.MoveBy(new(0, -0.07f), 0.12f, world: true)).Then(node.MoveBy(closer + new Vector2(0, 0.5f), Lift - 0.14f, Ease.OutBack, world: true));
    }

    /// <summary>All parts of a bundle take the same way, so that it stays together.</summary>
    static void Leave(WorldImage bird, TileDisplay[] bundle, float delay)
    {
        var height = 1.2f + 2.2f * Loop.Random.NextSingle();
        bird.TurnTo(12, 0.4f).Delay(delay);
        foreach (var node in bundle.Select(display => display.Node).Append(bird.Node))
        {
            var from = node.WorldPosition;
            Vector2[] way = [from + new Vector2(-1.2f, -0.35f), from + new Vector2(-4, height * 0.5f), from + new Vector2(-9, height)];
            Sequence.On(node).Wait(delay).Then(node.Follow(way, Flight, Ease.InQuad, world: true));
        }
    }
}
