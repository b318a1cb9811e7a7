namespace Game;

/// <summary>Where medals become tokens, and tokens costumes.</summary>
public sealed class ExchangeMain : SceneCustomBase
{
    [Wired] ExchangePresenter exchangePresenter = null!;

    protected override Task Loading() => exchangePresenter.Initialize(Args as ExchangeSceneData ?? new(ExchangeTabType.Token));

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => exchangePresenter.OnAndroidBackKey();
}
