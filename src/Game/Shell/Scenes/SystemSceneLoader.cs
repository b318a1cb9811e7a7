namespace Game;

/// <summary>Brings up the scene "System" once, beside the first screen.</summary>
public sealed class SystemSceneLoader
{
    static readonly PerLoop<SystemSceneLoader> instance = new(() => new());

    bool isAsked;

    public static SystemSceneLoader Instance => instance.Value;

    /// <summary>"System" has finished its start; no screen registers before.</summary>
    public bool IsStart { get; internal set; }

    public void FirstLoad()
    {
        if (isAsked) return;
        isAsked = true;
        SceneTransitioner.Instance.FirstLoad(SceneName.SYSTEM);
    }
}
