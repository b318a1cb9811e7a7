namespace Game;

/// <summary>The title screen: a tap leads on, through the documents that the player must agree to first.</summary>
public sealed class TitleMain : SceneCustomBase
{
    [Wired] TitlePresenter titlePresenter = null!;

    protected override async Task Loading()
    {
        SoundManager.Instance.PlayBGM(BgmName.BGM_10000001);
        if ((Args as GameBootData ?? await UserLogin.ApiGameBoot(this)) is { } boot) titlePresenter.Initialize(boot);
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => titlePresenter.OnAndroidBackKey();
}
