namespace Game;

/// <summary>The restaurant behind the home screen.</summary>
public sealed class RestaurantMain : SceneCustomBase
{
    [Wired] RestaurantPresenter restaurantPresenter = null!;

    RestaurantOptions? options;

    /// <summary>While another screen covers it.</summary>
    IDisposable? hold;
    bool isInitialize;

    public Observable<FundPerformData> OnGetRewardFund => restaurantPresenter.OnGetRewardFund;
    public Observable<Unit> OnResetRestaurant => restaurantPresenter.OnResetRestaurant;

    public Observable<TutorialMoment> OnTutorial => restaurantPresenter.OnTutorial;

    /// <summary>The orders' cards, at which the tutorial points.</summary>
    public ITutorialAction Orders => restaurantPresenter.Orders;

    /// <summary>Builds the restaurant at the first call.</summary>
    public Task PermanentSceneLoading() => isInitialize ? Task.CompletedTask : restaurantPresenter.Initialize();

    public void PermanentSceneInitialize()
    {
        if (isInitialize) return;
        isInitialize = true;
        Screen.Turned.Subscribe(_ => restaurantPresenter.ChangedOrientation(Screen.Lying)).AddTo(this);
        DebugPanel.Add(options = new(restaurantPresenter));
        ShowMarks(DebugOptions.Current.EnableDebugTileMap);
        DebugOptions.Current.OnEnableDebugTileMap += ShowMarks;
    }

    public void SetActiveUI(bool isActive) => restaurantPresenter.SetActiveUI(isActive);

    /// <summary>Stops all life on the floor until it is given back.</summary>
    public IDisposable Hold() => restaurantPresenter.Hold();

    /// <summary>Stands still and unseen while another screen covers it.</summary>
    public void BackgroundScene(bool isBackground)
    {
        if (isBackground)
        {
            hold ??= restaurantPresenter.Hold();
            restaurantPresenter.Leave();
        }
        else Release();
        restaurantPresenter.SetActiveGraphic(!isBackground);
    }

    /// <summary>What the restaurant has to tell; nothing of it begins before. Ends when all has been seen.</summary>
    public Task Tell() => restaurantPresenter.Tell();

    public Task OpenKeyMissionDialog() => restaurantPresenter.OpenKeyMissionDialog();

    /// <summary>Time has passed behind a story, and the house has grown meanwhile.</summary>
    public async Task TutorialReset()
    {
        using var cover = LoadingManager.Instance.Cover(LoadingType.Restaurant);
        await restaurantPresenter.Rebuild();
    }

    public override Task Reload()
    {
        BackgroundScene(false);
        return restaurantPresenter.Reload();
    }

    void Release()
    {
        hold?.Dispose();
        hold = null;
    }

    protected override Task Loading() => Task.CompletedTask;

    protected override void Initialize() { }

    protected override void Destroy()
    {
        SoundManager.Instance.StopBGM(fade: true);
        DebugOptions.Current.OnEnableDebugTileMap -= ShowMarks;
        if (options is not null) DebugPanel.Remove(options);
    }

    void ShowMarks(bool isOn) => restaurantPresenter.Find("marks")!.Visible = isOn;
}
