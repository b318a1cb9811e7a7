using App;

namespace Puzzles;

/// <summary>A tapped tile that cannot be taken shakes its head.</summary>
public sealed class TileAcquisitionNgPerformer : Component
{
    const float ShakeTime = 0.4f;

    [Setting] public Color Warning { get; set; } = new(1, 0.62f, 0.55f);

    readonly Dictionary<TileDisplay, Sequence> running = [];

    public void Run(TileDisplay display)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_NOT_SELECT);
        if (running.Remove(display, out var before)) before.Stop();
        var picture = display.Picture;
        picture.Position = default;
        picture.Scale = new(1.06f);
        display.ItemRenderer.Color = Warning;
        running[display] = Sequence.On(display)
            .At(0, picture.ShakePlace(0.07f, 6, ShakeTime))
            .At(0, picture.ScaleTo(1, ShakeTime))
            .At(0.1f, display.ItemRenderer.ColorTo(Color.White, ShakeTime - 0.1f))
            .Done(() => running.Remove(display));
    }
}
