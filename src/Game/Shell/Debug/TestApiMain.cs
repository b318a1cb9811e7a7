namespace Game;

/// <summary>Tries the connection to the server with requests in pairs. What comes of them stands in the log only.</summary>
public sealed class TestApiMain : SceneCustomBase
{
    [Wired] CustomButton button = null!;
    [Wired] CustomButton customButton = null!;

    int count;

    protected override Task Loading()
    {
        button.Interactable = NetWorkManager.Instance.NetworkInfo.IsLogin;
        return Task.CompletedTask;
    }

    protected override void Initialize()
    {
        if (SceneTransitioner.Instance.PrevSceneName == "") LayTitleBeneath();
        customButton.OnClick(() => ChangeScene(SceneName.TITLE, FadeType.NormalFade));
        if (!NetWorkManager.Instance.NetworkInfo.IsLogin)
        {
            Log.Error("ログインできてない");
            return;
        }
        NotificationManager.Instance.SetNotification(NotificationType.RecoveryStamina, new("テスト", "説明", new(2021, 1, 27, 15, 0, 0)));
        button.Clicked.Add(() =>
        {
            button.OnClickSe();
            ApiAsync(++count).Forget();
            ApiAsync(++count).Forget();
        });
    }

    protected override void Destroy() => Log.Error("Destroy");

    protected override void OnAndroidBackKeyCustom() => PrevScene();

    /// <summary>Opened first, the screen has no other to go back to.</summary>
    static void LayTitleBeneath()
    {
        SceneTransitioner.Instance.ResetSceneChain();
        SceneTransitioner.Instance.RegisterSceneChain(SceneName.TITLE);
        SceneTransitioner.Instance.RegisterSceneChain(SceneName.TEST_API);
    }

    async Task ApiAsync(int number)
    {
        Log.Error($"{number}番の通信　リクエスト");
        if (await UserLogin.ApiGameBoot(this) is null) Log.Error($"{number}番の通信　エラー");
        Log.Error($"{number}番の通信　完了");
    }
}
