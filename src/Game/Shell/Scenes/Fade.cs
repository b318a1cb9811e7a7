namespace Game;

/// <summary>The cover of the whole screen between two scenes.</summary>
public sealed class Fade : SystemComponent<Fade>
{
    const float FadeTime = 0.5f;

    [Wired] Panel cover = null!;
    [Wired] Image sign = null!;

    Tween? running;
    TaskCompletionSource ended = new();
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
    public Task FadeOut()
    {
        if (!cover.Node.Visible)
        {
            sign.Sprite = Signs[covered++ % Signs.Length];
            sign.Node.Scale = new(0.4f);
            sign.Node.ScaleTo(1, FadeTime, Ease.OutBack);
        }
        return Run(1);
    }

    /// <summary>Uncovers the screen.</summary>
    public Task FadeIn()
    {
        sign.Node.ScaleTo(1.35f, FadeTime, Ease.InQuad);
        return Run(0);
    }

    /// <summary>The newer fade replaces the older one, which ends at once: scene changes wait for it.</summary>
    Task Run(float alpha)
    {
        running?.Stop();
        ended.TrySetResult();
        ended = new(TaskCreationOptions.RunContinuationsAsynchronously);
        cover.Node.Visible = true;
        running = cover.Node.FadeTo(alpha, FadeTime).Done(() =>
        {
            cover.Node.Visible = alpha > 0;
            ended.TrySetResult();
        });
        return ended.Task;
    }
}
