namespace Game;

/// <summary>The empty screen behind which the game asks for its hosts and decides whether "Title" comes first.</summary>
public sealed class BlankMain : SceneCustomBase
{
    protected override Task Loading()
    {
        SoundManager.Instance.StopBGM();
        return Task.CompletedTask;
    }

    protected override void Initialize() => Boot().Forget();

    async Task Boot()
    {
        var repository = await GameManager.Instance.UserLogin.ApiGameBoot(this);
        if (repository.IsError())
        {
            LeaveAfter(repository);
            return;
        }
        var policies = new PolicyState(repository.Action);
        var isNoticed = policies is { IsUserPolicyDue: false, IsPrivacyPolicyDue: false };
        ChangeScene(isNoticed ? SceneName.DOWNLOAD : SceneName.TITLE, repository.Action, FadeType.NormalFade);
    }
}
