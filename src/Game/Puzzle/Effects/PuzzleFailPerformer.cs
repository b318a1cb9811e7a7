namespace Game;

/// <summary>The stage is lost: the board blurs, and a sad word sinks down. It can play again after a continue.</summary>
public sealed class PuzzleFailPerformer : Component
{
    const float Length = 3.2f;

    [Wired] Node baseObject = null!;
    [Wired] Blur blur = null!;
    [Wired] Node word = null!;
    [Wired] Node back = null!;
    [Wired] Text failText = null!;

    public async Task Run(string text)
    {
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_FAIL);
        Node.Visible = true;
        failText.Value = text;
        baseObject.Alpha = back.Alpha = 0;
        blur.Factor = 0;
        word.Position = new(0, 260);
        word.Rotation = 0;
        await Wait.For(Sequence.On(this)
            .At(0, blur.FactorTo(4, 0.4f))
            .At(0.2f, back.FadeTo(1, 0.5f))
            .At(0.4f, baseObject.FadeTo(1, 0.3f))
            .At(0.4f, word.MoveYTo(40, 0.7f, Ease.OutBack))
            .At(1.15f, word.TurnTo(-7, 0.35f, Ease.OutBack)).At(1.15f, word.MoveYTo(20, 0.35f))
            .At(Length - 0.2f, baseObject.FadeTo(0, 0.2f)));
    }

    /// <summary>The player goes on.</summary>
    public void Reset() => Node.Visible = false;

    protected override void OnCreate() => Node.Visible = false;
}
