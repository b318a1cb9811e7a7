namespace Game;

/// <summary>
/// The base of every scene's Main: starts the screen behind its loading cover, passes on the back key and
/// changes to other scenes.
/// </summary>
public abstract class SceneCustomBase : SceneBase, IScene
{
    [Wired] Canvas? uiCanvas = null;

    /// <summary>These begin anew; all others leave the scenes behind the screen loaded.</summary>
    static readonly string[] Beginnings = [SceneName.SPLASH, SceneName.TITLE, SceneName.DOWNLOAD, SceneName.PUZZLE];

    PermanentScene? permanentScene;

    [Setting] public LoadingType LoadingType { get; set; } = LoadingType.Footprints;
    [Setting] public SceneType SceneType { get; set; }

    /// <summary>Whether the start is over, <see cref="Initialize"/> included.</summary>
    protected internal bool IsInitialize { get; private set; }

    bool IsMainType => SceneType == SceneType.Main;

    /// <summary>"Blank" is only passed through: the lock of the change that led there holds until the screen after it has started.</summary>
    bool HoldsLock => IsMainType && GetSceneName() != SceneName.BLANK;

    bool IsCovered => IsMainType && LoadingType != LoadingType.None;

    /// <summary>The name of the present screen; nothing between two screens.</summary>
    public static string? Present => SceneChange.Instance.Screen?.GetSceneName();

    /// <summary>Lets the player change scenes again, after an error has stopped a change.</summary>
    public static void ResetChangingSceneFlag() => SceneChange.Instance.IsLocked = false;

    /// <summary>
    /// Leads the player from the present screen to another one. Whoever awaits it goes on only where there was no way;
    /// otherwise the wait ends with the screen, by cancellation.
    /// </summary>
    public static async Task Go(string sceneName, object? args = null)
    {
        if (SceneChange.Instance.Screen is not { } main) return;
        if (await main.Change(sceneName, args, FadeType.NormalFade, isNext: !Beginnings.Contains(sceneName)))
            await Task.Delay(Timeout.Infinite, main.Gone);
    }

    public void ChangeScene(string sceneName, object? args, FadeType fadeType) => Change(sceneName, args, fadeType, isNext: false).Forget();

    public void ChangeScene(string sceneName, FadeType fadeType) => ChangeScene(sceneName, CurrentArgs, fadeType);

    public void ChangeNextScene(string sceneName, object? args, FadeType fadeType) => Change(sceneName, args, fadeType, isNext: true).Forget();

    public void ChangeNextScene(string sceneName, FadeType fadeType) => ChangeNextScene(sceneName, CurrentArgs, fadeType);

    /// <summary>Leads back to the screen before this one, which gets the record that this one has; without such a screen nothing happens.</summary>
    public void PrevScene()
    {
        if (SceneTransitioner.Instance.PrevSceneName is { Length: > 0 } previous)
            Change(previous, FadeType.NormalFade, () => SceneTransitioner.Instance.PrevScene(sceneName: null, Args)).Forget();
        else SceneTransitioner.Instance.PrevScene(sceneName: null, args: null);
    }

    public void TransitionScene(SceneDefine.TransitionId transitionId, object? args, FadeType fadeType, bool isChangeNextScene) =>
        TransitionScene((int)transitionId, args, fadeType, isChangeNextScene);

    public void TransitionScene(int transitionId, object? args, FadeType fadeType, bool isChangeNextScene)
    {
        if (transitionId == 0) return;
        var masters = DatabaseManager.Instance;
        if (!masters.IsLoaded) ChangeNextScene(SceneName.SPLASH, fadeType);
        else if (masters.SceneMasterTable.TryFindBySceneId($"{transitionId}", out var scene))
            Change(scene.Name!, args, fadeType, isChangeNextScene).Forget();
    }

    /// <summary>Makes sure that a scene is loaded behind this one.</summary>
    public Task<PermanentSceneInfo> LoadBackgroundScene(string name) => permanentScene!.LoadBackgroundScene(name);

    public void AddSubScene(string subSceneName) => SceneTransitioner.Instance.AddSubScene(subSceneName);

    public void RemoveSubScene(string subSceneName) => SceneTransitioner.Instance.RemoveSubScene(subSceneName);

    /// <summary>Refreshes a background scene that is asked for again.</summary>
    public virtual Task Reload() => Task.CompletedTask;

    /// <summary>
    /// Sends a request without whose reply this screen has no way on: after an error that would keep the player here it leads back
    /// to the title.
    /// </summary>
    public async Task<TResponse?> SendOrLeave<TResponse>(IEndpoint<TResponse> request) where TResponse : ResponseBase
    {
        var (reply, error) = await this.Try(request);
        if (error is { ErrorTransitionId: 0 }) GameManager.Instance.SystemMain.ChangeScene(SceneName.TITLE, null, FadeType.NormalFade);
        return reply;
    }

    /// <summary>Runs behind the loading cover; the record of the change stands in <see cref="SceneBase.Args"/>.</summary>
    protected abstract Task Loading();

    /// <summary>Runs when the screen can be seen.</summary>
    protected abstract void Initialize();

    /// <summary>Runs every frame from the first on, also before <see cref="Initialize"/>.</summary>
    protected virtual void ManualUpdate(float deltaTime) { }

    protected virtual void Destroy() { }

    /// <summary>The back key with no dialog open. A loading cover keeps it away, as it does taps: a purchase may be under way.</summary>
    protected virtual void OnAndroidBackKeyCustom() { }

    protected virtual void CanvasEnabled(bool flag) => uiCanvas?.Enabled = flag;

    protected override void OnCreate()
    {
        Initializer.Run();
        if (SceneType != SceneType.System)
        {
            CanvasEnabled(false);
            SystemSceneLoader.Instance.FirstLoad();
        }
        base.OnCreate();
        if (IsMainType && !IsDropped) SceneChange.Instance.Screen = this;
    }

    protected override void OnStart() => Begin().Forget();

    protected override void OnUpdate(float dt)
    {
        if (Input.Back) OnAndroidBackKey();
        ManualUpdate(dt);
    }

    protected override void OnDestroy()
    {
        Destroy();
        permanentScene?.RemoveBackgroundScene();
    }

    static object? CurrentArgs => SceneTransitioner.Instance.CurrentScene?.Args;

    async Task Begin()
    {
        await Wait.Until(static () => GameManager.IsLoaded);
        if (IsCovered)
        {
            LoadingManager.Instance.HideAll();
            LoadingManager.Instance.ShowLoading(LoadingType);
        }
        permanentScene = new(GameManager.Instance.PermanentSceneInfos, this);
        if (SceneType != SceneType.System) await Wait.Until(static () => SystemSceneLoader.Instance.IsStart);
        Register();
        permanentScene.SetPermanentScene();

        var isWhole = await TryLoading();
        CanvasEnabled(true);
        if (IsCovered)
        {
            LoadingManager.Instance.HideLoading(LoadingType);
            // A change that an error has led to is covering the screen already.
            if (SceneChange.Instance.Waiting == 0) await Wait.For(Fade.Instance.FadeIn());
        }
        isWhole &= TryInitialize();
        permanentScene.OnLoadComplete();
        if (HoldsLock) ResetChangingSceneFlag();
        IsInitialize = true;
        if (!isWhole && IsMainType && !IsTakenOver) CommonDialogHelper.Title().Forget();
    }

    /// <summary>What leads on from a screen without buttons must not end in a mere line of the log: after a failure the title is the way out.</summary>
    protected async Task OrToTitle(Task way)
    {
        try
        {
            await way;
        }
        catch (Exception e) when (e is not OperationCanceledException && !SceneChange.Instance.IsLeaving)
        {
            Log.Error($"{GetSceneName()}: {e}");
            await CommonDialogHelper.Title();
        }
    }

    /// <summary>A dialog or another change already leads the player on.</summary>
    protected static bool IsTakenOver =>
        DialogManager.Instance.IsOpen || SceneTransitioner.Instance.IsSceneLoading || SceneChange.Instance.Waiting > 0;

    async Task<bool> TryLoading()
    {
        try
        {
            await Wait.For(Loading());
            return true;
        }
        catch (Exception e) when (!Gone.IsCancellationRequested)
        {
            // A cancelled load has been given up by the player, who is on the way elsewhere.
            if (e is not OperationCanceledException) Log.Error($"{GetSceneName()}, loading: {e}");
            return false;
        }
    }

    bool TryInitialize()
    {
        try
        {
            Initialize();
            return true;
        }
        catch (Exception e)
        {
            Log.Error($"{GetSceneName()}, start: {e}");
            return false;
        }
    }

    void OnAndroidBackKey()
    {
        if (!IsMainType || UserDataCache.Instance.IsTutorial || !DialogManager.IsLoaded || DialogManager.Instance.IsWait || CustomButton.IsBlock()) return;
        CustomButton.StaticDelay();
        if (BackKey.IsHeld && !DialogManager.Instance.IsAboveStories) BackKey.Press();
        else if (DialogManager.Instance.IsOpen) DialogManager.Instance.OnAndroidBackKey();
        else if (IsInitialize && !SceneChange.Instance.IsLocked && !LoadingManager.Instance.IsShow) OnAndroidBackKeyCustom();
    }

    /// <summary>False when there is no way: the player stays.</summary>
    async Task<bool> Change(string sceneName, object? args, FadeType fadeType, bool isNext)
    {
        if (isNext) return await Change(sceneName, fadeType, () => SceneTransitioner.Instance.NextScene(sceneName, args));
        return await Change(sceneName, fadeType, () =>
        {
            if (!SceneTransitioner.Instance.ReplaceScene(sceneName, args)) return false;
            GameManager.Instance.PermanentSceneInfos.Clear();
            return true;
        });
    }

    async Task<bool> Change(string sceneName, FadeType fadeType, Func<bool> load)
    {
        if (!Scenes.Exists(sceneName))
        {
            Log.Error($"{GetSceneName()}: there is no scene \"{sceneName}\"");
            return false;
        }
        // A refusal must come before the cover does. Only what an error dialog asks for may wait.
        if (SceneType != SceneType.System && SceneTransitioner.Instance.IsSceneLoading) return false;
        if (HoldsLock)
        {
            if (SceneChange.Instance.IsLocked) return false;
            SceneChange.Instance.IsLocked = true;
        }
        return await ChangeBehindCover(fadeType, load);
    }

    async Task<bool> ChangeBehindCover(FadeType fadeType, Func<bool> load)
    {
        var change = SceneChange.Instance;
        change.Waiting++;
        DialogManager.Instance.CancelAll();
        try
        {
            if (fadeType == FadeType.NormalFade) await Wait.For(Fade.Instance.FadeOut());
            if (SceneType == SceneType.System) await Wait.Until(static () => !SceneTransitioner.Instance.IsSceneLoading);
        }
        finally
        {
            change.Waiting--;
        }
        var isAccepted = load();
        CustomButton.CancelBlock();
        if (!isAccepted)
        {
            ResetChangingSceneFlag();
            if (fadeType == FadeType.NormalFade) Fade.Instance.FadeIn().Forget();
            return false;
        }
        change.Screen = null;
        return true;
    }
}
