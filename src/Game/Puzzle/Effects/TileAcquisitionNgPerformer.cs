namespace Game;

/// <summary>A tapped tile that cannot be taken shakes its head.</summary>
public sealed class TileAcquisitionNgPerformer : Component
{
    const float ShakeTime = 0.55f, Shown = 0.22f;

    [Setting] public Color Warning { get; set; } = new(1, 0.62f, 0.55f);

    readonly Dictionary<TileDisplay, Sequence> running = [];

    public void Run(TileDisplay display)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_NOT_SELECT);
        if (running.Remove(display, out var before)) before.Stop();
        var picture = display.Picture;
        (picture.Position, picture.Rotation) = (default, 0);
        picture.Scale = new(1.1f);
        display.ItemRenderer.Color = Warning;
        running[display] = Sequence.On(display)
            .At(0, picture.ShakePlace(0.07f, 6, ShakeTime))
            .At(0, picture.ShakeTurn(8, 4, ShakeTime))
            .At(0, picture.ScaleTo(1, ShakeTime))
            .At(Shown, display.ItemRenderer.ColorTo(Color.White, ShakeTime - Shown))
            .Done(() => running.Remove(display));
    }
}
