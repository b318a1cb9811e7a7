namespace Game;

/// <summary>The first screen of every start: shows the splash pictures and goes on by itself.</summary>
public sealed class SplashMain : SceneCustomBase
{
    [Wired("uiCanvas")] SplashView splashView = null!;

    protected override Task Loading()
    {
        SoundManager.Instance.StopBGM();
        splashView.ShowFirst();
        return Task.CompletedTask;
    }

    protected override void Initialize() => OrToTitle(Play()).Forget();

    async Task Play()
    {
        await splashView.PlaySplashAnimation();
        OfflinePlay.End();
        UserLogin.ClearFormerAccount();
        ChangeScene(SceneName.BLANK, FadeType.NormalFade);
    }
}
