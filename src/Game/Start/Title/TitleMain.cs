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
            var repository = await GameManager.Instance.UserLogin.ApiGameBoot(this);
            if (repository.IsError())
            {
                LeaveAfter(repository);
                return;
            }
            boot = repository.Action;
        }
        titlePresenter.Initialize(boot);
    }

    protected override void Initialize() { }

    protected override void OnAndroidBackKeyCustom() => titlePresenter.OnAndroidBackKey();
}
