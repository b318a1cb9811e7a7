namespace Game;

/// <summary>Dims and blurs home behind the cards. Taps end here as long as it is shown.</summary>
public sealed class LoginBonusBackGroundPerformer : Component
{
    const float BlurFactor = 5;
    const float FilterAlpha = 0.45f;
    const float LoomSeconds = 0.4f;
    const float FadeOutSeconds = 0.3f;

    [Wired] Node baseObject = null!;
    [Wired] Node filter = null!;
    [Wired] Blur blur = null!;

    public Task Loom()
    {
        baseObject.Visible = true;
        blur.Factor = 0;
        filter.Alpha = 0;
        return Run(BlurFactor, FilterAlpha, LoomSeconds);
    }

    public async Task FadeOut()
    {
        await Run(0, 0, FadeOutSeconds);
        baseObject.Visible = false;
    }

    Task Run(float factor, float alpha, float seconds)
    {
        filter.FadeTo(alpha, seconds);
        return Wait.For(blur.FactorTo(factor, seconds));
    }
}
