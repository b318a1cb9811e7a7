namespace Game;

/// <summary>Turns tiles into the bird's, and lets all of them wobble together now and then.</summary>
public sealed class PellowindTilePerformer : Component
{
    const float Interval = 1.6f;

    [Wired] FieldManager fieldManager = null!;
    [Wired] EffectPool plumage = null!;

    float passed;

    /// <summary>The bird's picture bursts out of each tile.</summary>
    public async Task Change(IReadOnlyCollection<TileDisplay> displays, Sprite? bird)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_PELLOWIND);
        foreach (var display in displays)
        {
            display.Shine(true);
            display.Picture.ShakeTurn(10, 10, 0.8f);
        }
        await Wait.Seconds(0.8f);
        foreach (var display in displays)
        {
            display.Shine(false);
            display.SetItemImage(bird);
            display.ItemRenderer.Brightness = 0.8f;
            display.ItemRenderer.BrightnessTo(0, 0.5f);
            display.Picture.Scale = new(1.5f);
            display.Picture.ScaleTo(1, 0.4f, Ease.OutBack);
            plumage.Run(display.Node.WorldPosition);
        }
        await Wait.Seconds(0.5f);
    }

    protected override void OnUpdate(float dt)
    {
        if ((passed += dt) < Interval || fieldManager.Board is null) return;
        passed = 0;
        foreach (var tile in fieldManager.Board.Tiles)
            if (tile is { Acquired: false, TileType: TileType.PelloWind }) Wobble(fieldManager.Display(tile));
    }

    /// <summary>Lower tiles first, so that it runs over the board like a wave. A hint may have turned the tile when it began.</summary>
    static void Wobble(TileDisplay display) => Sequence.On(display)
        .Wait((display.Node.Position.Y + 3) / 20).Then(display.Picture.ShakeTurn(15, 5, 0.7f)).Do(() => display.Picture.Rotation = 0);
}
