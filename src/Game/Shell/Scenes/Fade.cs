namespace Game;

/// <summary>The cover of the whole screen between two scenes.</summary>
public sealed class Fade : SystemComponent<Fade>
{
    const float FadeTime = 0.5f;

    [Wired] Panel cover = null!;
    [Wired] Image sign = null!;

    Tween? running;
    Action? done;
    int covered;

    /// <summary>What the kitchen shows on the cover, another thing each time.</summary>
    [Setting] public Sprite[] Signs { get; set; } = [];

    /// <summary>Something of the cover can be seen.</summary>
    public bool IsCovering => cover.Node.Visible;

    protected override void OnCreate()
    {
        base.OnCreate();
        cover.Node.Alpha = 0;
        cover.Node.Visible = false;
    }

    /// <summary>Covers the screen.</summary>
    public void FadeOut(Action? callback = null)
    {
        if (!cover.Node.Visible)
        {
            sign.Sprite = Signs[covered++ % Signs.Length];
            sign.Node.Scale = new(0.4f);
            sign.Node.ScaleTo(1, FadeTime, Ease.OutBack);
        }
        Run(1, callback);
    }

    /// <summary>Uncovers the screen.</summary>
    public void FadeIn(Action? callback = null)
    {
        sign.Node.ScaleTo(1.35f, FadeTime, Ease.InQuad);
        Run(0, () =>
        {
            cover.Node.Visible = false;
            callback?.Invoke();
        });
    }

    /// <summary>The newer fade replaces the older one, whose callback runs at once: scene changes wait for it.</summary>
    void Run(float alpha, Action? callback)
    {
        running?.Stop();
        Finish();
        cover.Node.Visible = true;
        done = callback;
        running = cover.Node.FadeTo(alpha, FadeTime).Done(Finish);
    }

    void Finish()
    {
        var finished = done;
        done = null;
        finished?.Invoke();
    }
}
