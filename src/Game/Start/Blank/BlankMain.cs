namespace Game;

/// <summary>The empty screen behind which the game asks for its hosts and decides whether "Title" comes first.</summary>
public sealed class BlankMain : SceneCustomBase
{
    protected override Task Loading()
    {
        SoundManager.Instance.StopBGM();
        return Task.CompletedTask;
    }

    protected override void Initialize() => OrToTitle(Boot()).Forget();

    async Task Boot()
    {
        if (await UserLogin.ApiGameBoot(this) is not { } boot) return;
        var policies = new PolicyState(boot);
        var isNoticed = policies is { IsUserPolicyDue: false, IsPrivacyPolicyDue: false };
        ChangeScene(isNoticed ? SceneName.DOWNLOAD : SceneName.TITLE, boot, FadeType.NormalFade);
    }
}
