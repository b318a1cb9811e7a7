namespace Game;

/// <summary>Lets the header's medals count up and its gauge fill.</summary>
public sealed class FundGaugePerformer : Component
{
    const float CountSeconds = 0.8f;
    const float FlashSeconds = 0.15f;

    [Wired] Particles sparks = null!;

    FrameCoin frameCoin = null!;

    public void Initialize(Header header, int defaultFund, float defaultProgress)
    {
        frameCoin = header.FrameCoin;
        frameCoin.SetCoinText(defaultFund);
        frameCoin.Gauge = defaultProgress;
    }

    public void Run(int acquiredFund, int sumFund, float progress, float delay)
    {
        var from = 0f;
        Sequence.On(this)
            .Wait(delay)
            .Do(() => from = frameCoin.Gauge)
            .Do(Sparkle)
            .Then(Tween.Value(0, 1, CountSeconds, share =>
            {
                frameCoin.Gauge = from + (progress - from) * share;
                frameCoin.SetCoinText((int)(sumFund - acquiredFund * (1 - share)));
            }))
            .At(delay, frameCoin.ScaleTo(1.08f, FlashSeconds)).At(delay, frameCoin.Bar.BrightnessTo(0.6f, FlashSeconds))
            .At(delay + FlashSeconds, frameCoin.ScaleTo(1, FlashSeconds)).At(delay + FlashSeconds, frameCoin.Bar.BrightnessTo(0, FlashSeconds));
    }

    void Sparkle()
    {
        sparks.Node.WorldPosition = frameCoin.Icon.WorldPosition;
        sparks.Play();
    }
}
