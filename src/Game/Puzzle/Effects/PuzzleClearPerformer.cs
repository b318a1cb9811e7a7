namespace Game;

/// <summary>The board is cleared: it blurs, letters spring up and confetti rains.</summary>
public sealed class PuzzleClearPerformer : Component
{
    const float LettersCome = 0.4f;

    [Wired] Node baseObject = null!;
    [Wired] Blur blur = null!;
    [Wired] SpringingLetters letters = null!;
    [Wired] Particles[] confetti = [];
    [Wired] Node? emblem = null;

    /// <summary>The effect with which the letters come.</summary>
    [Setting] public string Sound { get; set; } = SeName.SE_PUZZLE_RESULT;

    [Setting] public float Seconds { get; set; } = 3;

    /// <summary>When the emblem flashes up behind the letters.</summary>
    [Setting] public float EmblemTime { get; set; } = 1.54f;

    /// <summary>Once the letters stand, a tap ends it. They make room for the result, and are not seen again when it closes.</summary>
    public async Task Run()
    {
        Node.Visible = true;
        baseObject.Visible = false;
        blur.Factor = 0;
        var sequence = Sequence.On(this).At(0, blur.FactorTo(5, 0.4f)).At(LettersCome, Begin).At(0.6f, Rain);
        if (emblem is not null)
            sequence.At(EmblemTime, () => (emblem.Alpha, emblem.Scale) = (1, new(0.7f)))
                .At(EmblemTime, emblem.ScaleTo(2, 0.7f)).At(EmblemTime, emblem.FadeTo(0, 0.7f, Ease.InQuad));
        var (stands, end) = (Time.Now + LettersCome + letters.Seconds, Time.Now + Seconds);
        await Wait.Until(() => Time.Now >= end || Time.Now >= stands && Input.Pressed);
        baseObject.FadeTo(0, 0.2f);
    }

    protected override void OnCreate()
    {
        emblem?.Alpha = 0;
        Node.Visible = false;
    }

    void Begin()
    {
        SoundManager.Instance.PlaySE(Sound);
        baseObject.Visible = true;
        letters.Run();
    }

    void Rain()
    {
        foreach (var paper in confetti) paper.Play();
    }
}
