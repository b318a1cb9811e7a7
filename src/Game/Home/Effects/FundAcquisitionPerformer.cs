using App;

namespace Performances;

/// <summary>Shows where money came from: coins jump up, fly to the header, and the gauge fills.</summary>
public sealed class FundAcquisitionPerformer : Component
{
    const int CoinCount = 5;
    const float CoinStartScale = 0.7f;
    const float CoinEndScale = 0.4f;
    const float CoinInterval = 0.1f;

    /// <summary>The first coin arrives then.</summary>
    const float FlightEnd = 2.3f;

    [Wired] Template<Image> coin = null!;
    [Wired] Node coinParent = null!;
    [Wired] Text fundText = null!;
    [Wired] FundGaugePerformer fundGaugePerformer = null!;

    readonly Queue<(int Fund, Vector2 Place)> funds = new();
    Image[] coins = [];
    Sequence?[] flights = [];
    Node coinIcon = null!;

    public Observable<Unit> OnCompleteAsObservable => fundGaugePerformer.OnCompleteAsObservable;

    /// <summary>May be called again, when the restaurant begins to save for another goal.</summary>
    public void Initialize(Header header, int defaultFund, float defaultBarProgress)
    {
        coinIcon = header.GetHeaderCoin();
        fundGaugePerformer.Initialize(header, defaultFund, defaultBarProgress);
        if (coins.Length > 0) return;
        coins = [.. Enumerable.Range(0, CoinCount).Select(_ => coin.Copy(coinParent))];
        flights = new Sequence?[CoinCount];
        foreach (var image in coins) image.Node.Visible = false;
        fundText.Node.Visible = false;
    }

    public void Run(FundPerformData data)
    {
        SoundManager.Instance.PlaySE(SeName.SE_RESTAURANT_PAYMENT);
        var place = data.GetScreenPosition();
        for (var i = 0; i < coins.Length; i++) Fly(i, place);
        funds.Enqueue((data.Fund, place));
        if (funds.Count == 1) ShowFund();
        fundGaugePerformer.Run(data.Fund, data.UpdateFund, data.Progress, FlightEnd);
    }

    void Fly(int index, Vector2 place)
    {
        var image = coins[index];
        flights[index]?.Stop();
        image.Node.Visible = true;
        image.Node.Position = place + new Vector2(0, 80);
        image.Node.Scale = new(CoinStartScale);
        image.Node.Alpha = 0.5f;
        flights[index] = Sequence.On(this)
            .Then(image.JumpTo(place + new Vector2(0, 150), 50, 1, 0.6f)).With(image.Node.FadeTo(1, 0.3f))
            .Wait(0.5f + index * CoinInterval)
            .Then(image.MoveTo(coinIcon.WorldPosition, 1.2f, Ease.OutSine, world: true)).With(image.ScaleTo(CoinEndScale, 1.2f, Ease.OutSine))
            .Do(() => image.Node.Visible = false);
    }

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
