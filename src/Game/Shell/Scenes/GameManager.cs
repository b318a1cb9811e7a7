namespace Game;

/// <summary>What all screens share: the layers of the dialogs and the scenes kept in the background.</summary>
public sealed class GameManager : SystemComponent<GameManager>
{
    [Wired] Node parentLayer = null!;
    [Wired] Node frontLayer = null!;

    /// <summary>Changes scenes for whoever is no screen itself.</summary>
    public IScene SystemMain => Get<SystemMain>()!;

    /// <summary>Holds the dialogs of the screens.</summary>
    public Node ParentLayer => parentLayer;

    /// <summary>Holds what stands above everything else.</summary>
    public Node FrontLayer => frontLayer;

    public List<PermanentSceneInfo> PermanentSceneInfos { get; } = [];

    /// <summary>Switches taps on everything outside the canvases.</summary>
    public void EnableRaycaster(bool isEnable) => Input.WorldTaps = isEnable;

    protected override void OnCreate()
    {
        base.OnCreate();
        SceneTransitioner.Instance.SubSceneRemoved += name => PermanentSceneInfos.RemoveAll(info => info.Name == name);
        RewardAdManager.Instance.Initialize();
        NotificationManager.Instance.CreateChannel("通知設定", "ハート回復、イベント、キャンペーンの通知");
        NotificationManager.Instance.OnEnterForeground();
    }

    protected override void OnPause(bool paused)
    {
        if (paused) NotificationManager.Instance.OnEnterBackground();
        else NotificationManager.Instance.OnEnterForeground();
    }

    protected override void OnQuit() => NotificationManager.Instance.OnEnterBackground();

    protected override void OnDestroy() => RewardAdManager.Instance.Destroy();
}
