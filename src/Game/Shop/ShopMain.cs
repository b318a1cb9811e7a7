namespace Game;

/// <summary>The shop: boosters, crystals, sets and subscriptions.</summary>
public sealed class ShopMain : SceneCustomBase
{
    [Wired] ShopPresenter shopPresenter = null!;

    protected override Task Loading() => shopPresenter.Initialize(Args as ShopSceneData);

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => HomeButton.Press();
}
