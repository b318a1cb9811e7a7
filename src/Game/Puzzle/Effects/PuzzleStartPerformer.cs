namespace Game;

/// <summary>Opens a play: the lead runs across the screen and pulls the letters of the start behind.</summary>
public sealed class PuzzleStartPerformer : Component
{
    [Wired] Node baseObject = null!;
    [Wired] Node back = null!;
    [Wired] Node tovrik = null!;
    [Wired] Node start = null!;
    [Wired] SpringingLetters letters = null!;
    [Wired] Particles dust = null!;
    [Setting] public float BackAlpha { get; set; } = 0.7f;

    public bool IsRunning { get; private set; }

    /// <summary>Ends when the play may begin, 2.3 seconds later.</summary>
    public async Task Run()
    {
        if (IsRunning) return;
        IsRunning = true;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_START);
        baseObject.Visible = true;
        baseObject.Alpha = 1;
        back.Alpha = 0;
        letters.Hide();
        start.Position = start.Position with { X = 760 };
        start.Scale = Vector2.One;
        dust.Play();
        await Wait.For(Sequence.On(this)
            .At(0, back.FadeTo(BackAlpha, 0.4f))
            .At(0, tovrik.MoveXTo(-860, 1.3f, Ease.Linear))
            .At(0.6f, start.MoveXTo(0, 0.5f, Ease.OutBack))
            .At(0.62f, letters.Run)
            .At(1.3f, dust.Stop)
            .At(2, start.ScaleTo(2, 0.3f, Ease.InQuad)).At(2, baseObject.FadeTo(0, 0.3f)));
        baseObject.Visible = false;
        IsRunning = false;
    }

    protected override void OnCreate() => baseObject.Visible = false;
}
