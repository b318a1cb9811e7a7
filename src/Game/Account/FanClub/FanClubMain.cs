namespace Game;

/// <summary>Links the account with the fan club.</summary>
public sealed class FanClubMain : SceneCustomBase
{
    [Wired] FanClubPresenter fanClubPresenter = null!;

    protected override Task Loading() => fanClubPresenter.Initialize();

    protected override void Initialize() => fanClubPresenter.ShowExpiration().Forget();

    protected override void OnAndroidBackKeyCustom() => HomeButton.Press();
}
