namespace Game;

/// <summary>Tupo drops onto the board, and all tiles jump to their new places at the landing.</summary>
public sealed class TileShufflePerformer : Component
{
    const float Fall = 0.75f, Jump = 0.5f;

    [Wired] Node tupo = null!;
    [Wired] Particles dust = null!;
    [Setting] public Curve? JumpEase { get; set; }

    public async Task Run(FieldManager field)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SHUFFLE_TUPO);
        tupo.Visible = true;
        (tupo.Position, tupo.Rotation, tupo.Scale) = (new(0.1f, 8), -20, new(0.9f, 1.15f));
        await Wait.For(Sequence.On(this).At(0, tupo.MoveYTo(0.4f, Fall, Ease.InQuad)).At(0, tupo.TurnTo(0, Fall)));

        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_SHUFFLE);
        dust.Play();
        var leave = Sequence.On(this)
            .Then(tupo.ScaleTo(new Vector2(1.25f, 0.7f), 0.08f))
            .Then(tupo.ScaleTo(new Vector2(1, 1), 0.3f, Ease.OutBack))
            .Wait(0.1f)
            .Then(tupo.ScaleTo(new Vector2(0.9f, 1.15f), 0.1f))
            .Then(tupo.MoveYTo(9, 0.45f, Ease.InCubic));
        field.SortTileColor();
        foreach (var display in field.TileDisplays)
        {
            display.SortValue();
            if (display.Tile.IsLine) continue;
            display.Node.JumpTo(display.TilePosition, 1.4f, 1, Jump, JumpEase is { } curve ? curve : Ease.InOutQuad);
            Sequence.On(display).Wait(Jump).Then(display.Picture.ShakePlace(0.06f, 6, 0.3f)).With(display.Picture.ShakeTurn(8, 6, 0.3f));
        }
        await Wait.For(leave);
        tupo.Visible = false;
    }

    protected override void OnCreate() => tupo.Visible = false;
}
