using App;

namespace Puzzles;

/// <summary>A taken pair flies together, meets side by side, squashes and bursts into crumbs.</summary>
public sealed class TileAcquisitionPerformer : Component
{
    const int HighestBell = 15;
    const float Flight = 0.28f, Meeting = 0.36f, Burst = 0.52f, End = 0.72f;

    [Wired] EffectPool smoke = null!;
    [Wired] EffectPool crumbs = null!;
    [Setting] public Curve? ScaleOnPiledUp { get; set; }

    /// <summary>Plays the bell of the combo and the pair's last moments; <paramref name="done"/> runs when nothing is left of it.</summary>
    public void Run(TileDisplay first, TileDisplay second, int combo, Action done)
    {
        SoundManager.Instance.PlaySE($"Se_puzzle_combo_{Math.Clamp(combo, 1, HighestBell)}_wav");
        Vector2 from = first.Node.WorldPosition, to = second.Node.WorldPosition, middle = (from + to) / 2;
        int side = from.X <= to.X ? -1 : 1;
        smoke.Run(from);
        smoke.Run(to);
        Fly(first, side);
        Fly(second, -side).At(Burst, () => crumbs.Run(middle)).Done(done);

        Sequence Fly(TileDisplay tile, int at)
        {
            var picture = tile.Picture;
            return Sequence.On(tile)
                .At(0, tile.Node.MoveTo(middle + new Vector2(at * Meeting, 0), Flight, Ease.InQuart, world: true))
                .At(0, picture.TurnTo(at * 9, Flight * 0.6f))
                .At(Flight, () => tile.ItemRenderer.Brightness = 0.4f)
                .At(Flight, picture.ScaleTo(new Vector2(0.78f, 1.14f), 0.06f))
                .At(Flight, picture.TurnTo(0, 0.08f))
                .At(Flight + 0.06f, tile.ItemRenderer.BrightnessTo(0, 0.2f))
                .At(Flight + 0.06f, picture.ScaleTo(1.14f, Burst - Flight - 0.06f, ScaleOnPiledUp is { } curve ? curve : Ease.OutBack))
                .At(Burst, picture.ScaleTo(1.5f, End - Burst, Ease.OutQuad))
                .At(Burst, tile.Node.FadeTo(0, End - Burst, Ease.OutQuad));
        }
    }
}
