namespace Game;

/// <summary>Opens the API test over the present screen.</summary>
public sealed class TestApiOptions
{
    [DebugRow("API確認", Category = "デバッグ")]
    public void Open()
    {
        DebugPanel.Toggle();
        SceneCustomBase.Go(SceneName.TEST_API, SceneChange.Instance.Screen?.Args).Forget();
    }
}
