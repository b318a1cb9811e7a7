namespace Game;

/// <summary>Lets the newly won stamps land on their card, one after the other, and waits for a tap.</summary>
public sealed class EventStampPerformer : Component
{
    const float BeginSeconds = 0.5f, FirstInterval = 0.4f, Interval = 0.1f, LandSeconds = 0.6f, FadeSeconds = 0.4f;
    const float Shine = 200;

    [Wired] Node[] roots = null!;
    [Wired] Image[] stampImages = null!;
    [Wired] Node[] lusterTransforms = null!;
    [Wired] Particles[] stampParticles = null!;
    [Wired] Node footer = null!;
    [Wired] Animator footerAnimator = null!;
    [Wired] Panel fade = null!;

    IReadOnlyList<int> stampList = [];

    /// <summary>The stamps' pictures, which take turns.</summary>
    [Setting] public Sprite[] StampSprites { get; set; } = [];

    /// <summary>Shows the card as it was before these stamps came; false when it has no place for one of them.</summary>
    /// <param name="stampList">Their places on the card, in the order of landing.</param>
    public bool Initialize(IReadOnlyList<int> stampList)
    {
        if (stampList.Count == 0 || stampList.Min() < 0 || stampList.Max() >= stampImages.Length)
        {
            Log.Error($"The card has {stampImages.Length} places, but the new stamps are {string.Join(", ", stampList)}.");
            return false;
        }
        this.stampList = stampList;
        for (var i = 0; i < stampImages.Length; i++)
        {
            stampImages[i].Sprite = StampSprites[i % StampSprites.Length];
            stampImages[i].Node.Alpha = i < stampList.Min() ? 1 : 0;
        }
        footer.Visible = false;
        return true;
    }

    /// <param name="onMasked">The screen is covered for a moment: what lies behind may take its place.</param>
    public async Task Run(Action onMasked)
    {
        await Wait.Seconds(BeginSeconds);
        await Land();
        footer.Visible = true;
        await Wait.For(footerAnimator.Play("event_footer_in"));
        footerAnimator.Play("event_footer_idle");
        await Wait.Until(static () => Input.Pressed);
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE01);
        await Wait.For(footerAnimator.Play("event_footer_out"));
        await Wait.For(fade.FadeTo(1, FadeSeconds));
        foreach (var root in roots) root.Visible = false;
        onMasked();
        await Wait.For(fade.FadeTo(0, FadeSeconds));
    }

    async Task Land()
    {
        for (var i = 0; i < stampList.Count; i++)
        {
            Land(stampList[i]);
            await Wait.Seconds(i == 0 ? FirstInterval : Interval);
        }
        await Wait.Seconds(LandSeconds);
    }

    void Land(int place)
    {
        var stamp = stampImages[place].Node;
        var luster = lusterTransforms[place];
        luster.Position = luster.Position with { X = -Shine };
        stamp.Scale = new(3);
        Sequence.On(this)
            .Then(stamp.ScaleTo(1, LandSeconds, Ease.InOutSine)).With(stamp.FadeTo(1, LandSeconds, Ease.InSine))
            .Do(() =>
            {
                SoundManager.Instance.PlaySE(SeName.SE_PUZZLE_STAR);
                stampParticles[place].Play();
            })
            .Then(luster.MoveXTo(Shine, LandSeconds));
    }
}
