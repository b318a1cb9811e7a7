namespace Game;

/// <summary>Blurs the screen behind open dialogs.</summary>
public sealed class BlurPerformer : Component
{
    const float FadeTime = 0.2f;
    const float Full = 5;

    Tween? running;

    Blur Blur => field ??= Get<Blur>()!;

    public void FadeIn()
    {
        Node.Visible = true;
        Run(Full);
    }

    /// <summary>Behind the cover between two screens at once: the next one shall come up sharp.</summary>
    public void FadeOut()
    {
        var end = Run(0).Done(() => Node.Visible = false);
        if (Fade.Instance.IsCovering) end.Finish();
    }

    protected override void OnCreate()
    {
        Node.Visible = false;
        Blur.Factor = 0;
    }

    Tween Run(float to)
    {
        running?.Stop();
        return running = Blur.FactorTo(to, FadeTime);
    }
}
