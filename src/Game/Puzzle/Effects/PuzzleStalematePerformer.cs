namespace Game;

/// <summary>Tells that no pair is free, then counts the seconds in which help is still possible.</summary>
public sealed class PuzzleStalematePerformer : Component
{
    const int Hidden = -1;

    [Wired] Node filter = null!;
    [Wired] Node caption = null!;
    [Wired] Node advice = null!;
    [Wired] Node number = null!;
    [Wired] Image[] digits = [];
    [Setting] public Sprite[] NumberSprites { get; set; } = [];

    Sequence? intro;

    public void Show(bool isStuck)
    {
        if (isStuck) Run();
        else EndPerformer();
    }

    /// <summary>One beat of the count.</summary>
    public void Beat(int count)
    {
        if (count == Hidden || !Node.Visible) return;
        SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_FAIL_COUNT);
        digits[0].Node.Visible = count > 9;
        digits[0].Sprite = NumberSprites[count / 10 % 10];
        digits[1].Sprite = NumberSprites[count % 10];
        (number.Alpha, number.Scale) = (1, Vector2.One);
        number.ScaleTo(1.8f, 0.6f, Ease.Linear);
        number.FadeTo(0, 0.6f, Ease.InQuad);
    }

    protected override void OnCreate() => Node.Visible = false;

    void Run()
    {
        Node.Visible = true;
        Node.Alpha = 1;
        filter.Alpha = caption.Alpha = advice.Alpha = number.Alpha = 0;
        (caption.Position, advice.Position) = (new(0, 320), default);
        advice.Scale = new(0.4f);
        intro?.Stop();
        intro = Sequence.On(this)
            .At(0.5f, filter.FadeTo(1, 0.2f))
            .At(0.5f, caption.MoveYTo(120, 0.5f, Ease.OutBack)).At(0.5f, caption.FadeTo(1, 0.3f))
            .At(1.1f, advice.FadeTo(1, 0.2f)).At(1.1f, advice.ScaleTo(1, 0.3f, Ease.OutBack))
            .At(2.8f, filter.FadeTo(0, 0.3f)).At(2.8f, caption.FadeTo(0, 0.3f)).At(2.8f, advice.MoveTo(new Vector2(80, -330), 0.3f));
    }

    void EndPerformer()
    {
        if (!Node.Visible) return;
        intro?.Stop();
        intro = Sequence.On(this).Then(Node.FadeTo(0, 0.2f));
        intro.Done(() => Node.Visible = false);
    }
}
