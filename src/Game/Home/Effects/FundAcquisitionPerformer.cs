namespace Game;

/// <summary>Shows where money came from: coins jump up, fly to the header, and the gauge fills.</summary>
public sealed class FundAcquisitionPerformer : Component
{
    const int CoinCount = 5;
    const float CoinStartScale = 0.7f;
    const float CoinEndScale = 0.4f;
    const float CoinInterval = 0.1f;
    const float FlightStart = 1.1f;
    const float FlightSeconds = 1.2f;

    [Wired] Template<Animator> coin = null!;
    [Wired] Node coinParent = null!;
    [Wired] Particles trail = null!;
    [Wired] Text fundText = null!;
    [Wired] FundGaugePerformer fundGaugePerformer = null!;

    readonly Queue<(int Fund, Vector2 Place)> funds = new();
    Animator[] coins = [];
    Node coinIcon = null!;

    /// <summary>May be called again, when the restaurant begins to save for another goal.</summary>
    public void Initialize(Header header, int defaultFund, float defaultBarProgress)
    {
        coinIcon = header.GetHeaderCoin();
        fundGaugePerformer.Initialize(header, defaultFund, defaultBarProgress);
        if (coins.Length > 0) return;
        coins = [.. Enumerable.Range(0, CoinCount).Select(_ => coin.Copy(coinParent))];
        foreach (var coin in coins) coin.Node.Visible = false;
        fundText.Node.Visible = false;
    }

    public void Run(FundPerformData data)
    {
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_PAYMENT);
        var place = data.GetScreenPosition();
        for (var i = 0; i < coins.Length; i++) Fly(coins[i], place, i * CoinInterval);
        Glitter(place);
        funds.Enqueue((data.Fund, place));
        if (funds.Count == 1) ShowFund();
        fundGaugePerformer.Run(data.Fund, data.UpdateFund, data.Progress, FlightStart + FlightSeconds);
    }

    void Fly(Animator coin, Vector2 place, float delay)
    {
        coin.StopTweens();
        coin.Node.Visible = true;
        coin.Node.Position = place + new Vector2(0, 80);
        coin.Node.Scale = new(CoinStartScale);
        coin.Node.Alpha = 0.5f;
        coin.Play("jump");
        Sequence.On(coin)
            .Then(coin.JumpTo(Above(place), 50, 1, 0.6f)).With(coin.Node.FadeTo(1, 0.3f))
            .At(FlightStart + delay, () => coin.Play("coin"))
            .Then(coin.MoveTo(coinIcon.WorldPosition, FlightSeconds, Ease.OutSine, world: true)).With(coin.ScaleTo(CoinEndScale, FlightSeconds, Ease.OutSine))
            .Do(() => coin.Node.Visible = false);
    }

    /// <summary>A trail follows the coins.</summary>
    void Glitter(Vector2 place)
    {
        trail.StopTweens();
        trail.Node.Position = Above(place);
        Sequence.On(trail).Wait(FlightStart).Do(trail.Play).Then(trail.MoveTo(coinIcon.WorldPosition, FlightSeconds, Ease.OutSine, world: true));
    }

    static Vector2 Above(Vector2 place) => place + new Vector2(0, 150);

    /// <summary>The amounts rise one after the other.</summary>
    void ShowFund()
    {
        var (fund, place) = funds.Peek();
        fundText.Value = "+" + fund.ToStringThousandSeparator();
        fundText.Node.Visible = true;
        fundText.Node.Alpha = 1;
        fundText.Node.Position = place + new Vector2(0, 90);
        Sequence.On(this)
            .Then(fundText.MoveBy(new(0, 20), 1.5f))
            .At(1, fundText.Node.FadeTo(0, 0.5f))
            .Done(() =>
            {
                funds.Dequeue();
                fundText.Node.Visible = false;
                if (funds.Count > 0) ShowFund();
            });
    }
}
