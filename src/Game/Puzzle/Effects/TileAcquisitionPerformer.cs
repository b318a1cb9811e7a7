namespace Game;

/// <summary>A taken pair flies together, meets side by side, squashes and bursts into crumbs.</summary>
public sealed class TileAcquisitionPerformer : Component
{
    const int HighestBell = 15, GlitterFrom = 5;
    const float Rise = 0.09f, Flight = 0.28f, Meeting = 0.4f, Squeeze = 0.45f, Burst = 0.52f, End = 0.66f;

    [Wired] EffectPool smoke = null!;
    [Wired] EffectPool crumbs = null!;
    [Wired] EffectPool glitter = null!;
    [Setting] public Curve? ScaleOnPiledUp { get; set; }

    double endsAt;

    /// <summary>Lasts until nothing is left of the last pair.</summary>
    public Task Rest() => Wait.Seconds((float)Math.Max(0, endsAt - Time.Now));

    /// <summary>Plays the bell of the combo and the pair's last moments; <paramref name="done"/> runs when nothing is left of it.</summary>
    public void Run(TileDisplay first, TileDisplay second, int combo, Action done)
    {
        endsAt = Time.Now + End;
        SoundManager.Instance.PlaySE($"Se_puzzle_combo_{Math.Clamp(combo, 1, HighestBell)}_wav");
        Vector2 from = first.Node.WorldPosition, to = second.Node.WorldPosition, middle = (from + to) / 2;
        Node.Scale = first.Node.Parent!.Scale;
        var gap = Meeting * Node.Scale.X;
        var side = from.X <= to.X ? -1 : 1;
        smoke.Run(from);
        smoke.Run(to);
        Fly(first, side);
        Fly(second, -side).At(Burst - 0.03f, Scatter).Done(done);

        void Scatter()
        {
            crumbs.Run(middle);
            if (combo >= GlitterFrom) glitter.Run(middle);
        }

        Sequence Fly(TileDisplay tile, int at)
        {
            var picture = tile.Picture;
            tile.Lift(Rise);
            return Sequence.On(tile)
                .At(0, tile.Node.MoveTo(middle + new Vector2(at * gap, 0), Flight, Ease.InQuart, world: true))
                .At(0, picture.TurnTo(at * 9, Flight * 0.6f))
                .At(Flight, () => tile.Shine(false))
                .At(Flight, () => tile.ItemRenderer.Brightness = 0.25f)
                .At(Flight, tile.ItemRenderer.BrightnessTo(0, 0.14f))
                .At(Flight, picture.TurnTo(0, 0.06f))
                .At(Flight, picture.ScaleTo(new Vector2(0.84f, 1.22f), 0.05f))
                .At(Flight + 0.05f, picture.ScaleTo(1.14f, Squeeze - Flight - 0.05f, ScaleOnPiledUp is { } curve ? curve : Ease.OutBack))
                .At(Squeeze, picture.ScaleTo(new Vector2(1.08f, 0.94f), Burst - Squeeze, Ease.InQuad))
                .At(Burst, picture.ScaleTo(1.45f, End - Burst, Ease.OutQuad))
                .At(Burst, tile.ItemRenderer.BrightnessTo(0.4f, 0.06f))
                .At(Burst, tile.Node.FadeTo(0, End - Burst, Ease.OutQuad));
        }
    }
}
