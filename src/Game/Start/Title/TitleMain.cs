namespace Game;

/// <summary>The title screen: a tap leads on, through the documents that the player must agree to first.</summary>
public sealed class TitleMain : SceneCustomBase
{
    [Wired] TitlePresenter titlePresenter = null!;

    protected override async Task Loading()
    {
        SoundManager.Instance.PlayBGM(BgmName.BGM_10000001);
        if (Args is not GameBootData boot)
        {
            if (await GameManager.Instance.UserLogin.ApiGameBoot(this) is not { } answer) return;
            boot = answer;
        }
        titlePresenter.Initialize(boot);
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => titlePresenter.OnAndroidBackKey();
}
