namespace Game;

/// <summary>Changes scenes on behalf of others.</summary>
public interface IScene
{
    /// <summary>Replaces all screens and hands the record to the next one.</summary>
    void ChangeScene(string sceneName, object? args, FadeType fadeType);

    /// <summary>The next screen receives the record of the present one.</summary>
    void ChangeScene(string sceneName, FadeType fadeType);

    /// <summary>Replaces this screen and leaves the scenes behind it loaded.</summary>
    void ChangeNextScene(string sceneName, object? args, FadeType fadeType);
    void ChangeNextScene(string sceneName, FadeType fadeType);
    void TransitionScene(SceneDefine.TransitionId transitionId, object? args, FadeType fadeType, bool isChangeNextScene);

    /// <summary>0 changes nothing.</summary>
    void TransitionScene(int transitionId, object? args, FadeType fadeType, bool isChangeNextScene);
}
