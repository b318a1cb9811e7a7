namespace Game;

/// <summary>Answers the taps on the home screen.</summary>
public sealed class HomePresenter : Component, INetWork
{
    [Wired] HomeView homeView = null!;
    [Wired] Header header = null!;

    readonly HomeModel homeModel = new();
    readonly Subject<Unit> onClickHeaderCoinSubject = new();
    readonly Subject<Unit> windowChange = new();
    readonly Subject<Unit> activeUIChange = new();
    PresentBox presentBox = null!;
    MenuBadgeData badge;

    public Observable<Unit> OnClickHeaderCoinSubject => onClickHeaderCoinSubject;

    /// <summary>The player wants the window turned.</summary>
    public Observable<Unit> WindowChange => windowChange;

    /// <summary>The player wants the controls hidden or back.</summary>
    public Observable<Unit> ActiveUIChange => activeUIChange;

    Component INetWork.GetOwner => this;

    /// <summary>Asks the server and fills the screen with its answer; fails when there is none.</summary>
    public async Task<HomeData> Initialize()
    {
        var isLoginBonus = UtilDateTime.IsPeriodAfter(UtilPreferences.Instance.GetString(PreferencesDefine.NEXT_LOGIN_BONUS_DATE, ""));
        var repository = new HomeRepository(this);
        await repository.ApiHome(isLoginBonus ? 1 : 0);
        if (repository.IsError()) throw new OperationCanceledException("The home screen has no data.");

        header.Initialize(Header.HeaderType.Home, Header.CoinUpdateType.Animation);
        homeModel.Initialize();
        homeView.Initialize();
        InitializeFundPerformer();
        if (homeModel.IsEndlessMode) homeView.PuzzleButtonEndlessMode();
        else homeView.SetPuzzleButtonId(HomeModel.GetNextStage());

        presentBox = new(this);
        badge = MenuBadgeData.Of(repository.Action);
        header.SetMenuButtonBadge(badge.Any);
        Bind();
        return repository.Action;
    }

    /// <summary>In the tutorial home has nothing to ask, and no button works by itself.</summary>
    public void InitializeTutorial()
    {
        header.Initialize(Header.HeaderType.Home, Header.CoinUpdateType.Animation);
        homeView.InitializeTutorial();
        homeView.SetPuzzleButtonId(Tutorial.StageOf(UserDataCache.Instance.UserData.SuUserParam!.TutorialStep));
        InitializeFundPerformer();
    }

    public void SetActiveUI(bool isActive)
    {
        homeView.SetActiveUI(isActive);
        header.Node.Visible = isActive;
    }

    public void ChangedOrientation(bool lying)
    {
        homeView.ChangedOrientation(lying);
        header.Node.Visible = !lying;
    }

    public void RunFundPerformer(FundPerformData fund) => homeView.RunFundPerformer(fund);

    /// <summary>The restaurant has grown: header and gauge begin anew with the next goal.</summary>
    public void ResetFund()
    {
        header.HeaderUpdate();
        InitializeFundPerformer();
    }

    public static Task ShowInformation() =>
        WebViewDialog.Ask(StringDefine.Home.DIALOG_TITLE_NOTICE, UrlDefine.ConnectionHost + UrlDefine.NOTICE_URL);

    /// <summary>Tells once that stages were added, if that is so.</summary>
    public Task ShowAddedStages() => homeModel.PuzzleStageAddDialog();

    public Task ExplainEndlessMode() => homeModel.IsEndlessMode ? SubTutorialManager.Show(PreferencesDefine.SUB_TUTORIAL_ENDLESS) : Task.CompletedTask;

    void Bind()
    {
        homeView.TapPuzzleButton.Subscribe(_ => OpenPuzzle().Forget()).AddTo(this);
        homeView.OnClickRestaurantButton.Subscribe(_ => OpenMap(CourseMapMain.MapType.RestaurantSelect)).AddTo(this);
        homeView.OnClickStageSelectButton.Subscribe(_ => OpenMap(CourseMapMain.MapType.CourseSelect)).AddTo(this);
        homeView.OnClickAdvertisementItemGetButton.Subscribe(_ => OfferGift().Forget()).AddTo(this);
        homeView.OnClickEventButton.Subscribe(_ => OpenEvent().Forget()).AddTo(this);
        homeView.OnClickWindowButton.Subscribe(windowChange.OnNext).AddTo(this);
        homeView.OnClickActiveUIButton.Subscribe(activeUIChange.OnNext).AddTo(this);
        header.DiaPlusButtonEvent += () => ShopInvitation.OpenShop().Forget();
        header.HeartPlusButtonEvent += () => OpenHearts().Forget();
        header.MenuButtonEvent += () => MenuDialog.Ask(badge, OpenEntry).Forget();
        header.CoinPlusButtonEvent += () => onClickHeaderCoinSubject.OnNext(Unit.Default);
    }

    /// <summary>What home does itself for an entry of its menu.</summary>
    Task OpenEntry(MenuDialog menu, MenuType type)
    {
        switch (type)
        {
            case MenuType.Information:
                return ShowInformation();
            case MenuType.Present:
                menu.Hide();
                return OpenPresents();
            case MenuType.Star:
                menu.Hide();
                return OpenStarRewards();
            case MenuType.Food:
                return FoodCatalogDialog.Ask();
            case MenuType.WindowChange:
                menu.Hide();
                windowChange.OnNext(Unit.Default);
                break;
            case MenuType.HideUi:
                menu.Hide();
                activeUIChange.OnNext(Unit.Default);
                break;
        }
        return Task.CompletedTask;
    }

    async Task OpenPresents()
    {
        if (await PresentDialog.Ask(presentBox) is { } hasPresent) ShowReceived(badge with { HasPresent = hasPresent });
    }

    async Task OpenStarRewards() => ShowReceived(badge with { HasStarReward = await StarRewardDialog.Ask(this) });

    /// <summary>Medals may have come too, which the header leaves to the coins' effect otherwise.</summary>
    void ShowReceived(MenuBadgeData badge)
    {
        this.badge = badge;
        header.SetMenuButtonBadge(badge.Any);
        header.HeaderUpdate();
    }

    Task OpenPuzzle() => homeModel.IsEndlessMode
        ? SceneCustomBase.Go(SceneName.ENDLESS_STAGE_SELECT)
        : StageStartDialog.Ask(HomeModel.GetNextStage(), PuzzleGameType.Normal);

    /// <summary>A single event opens at once, of several the player chooses.</summary>
    static async Task OpenEvent()
    {
        var events = DatabaseManager.Instance.EventMasterTable.GetEventMastersToDisplayEndPeriod();
        var chosen = events is [var single] ? single.EventId : await EventDialog.Ask(events);
        if (chosen is { } eventId) await SceneCustomBase.Go(SceneName.EVENT_TOP, new EventTopSceneData(eventId));
    }

    static Task OpenHearts() => UserDataCache.Instance.UserData.SuUserParam!.GetStamina() >= RulesDefine.USER_STAMINA_MAX
        ? DialogManager.Instance.ShowCommonDialog(StringDefine.Common.DIALOG_TITLE_MAX_STAMINA, StringDefine.Common.DIALOG_MESSAGE_MAX_STAMINA)
        : StaminaRecoverDialog.Ask();

    static void OpenMap(CourseMapMain.MapType type) => SceneCustomBase.Go(SceneName.COURSE_MAP, new CourseMapData(type)).Forget();

    /// <summary>The day's gift for a video.</summary>
    async Task OfferGift()
    {
        if (!await DialogManager.Instance.ShowCommonDialog(
            StringDefine.Home.DIALOG_TITLE_ADVERTISING_CONFIRM, StringDefine.Home.DIALOG_MESSAGE_ADVERTISING_CONFIRM,
            StringDefine.Home.DIALOG_BUTTON_OK_ADVERTISING_CONFIRM, StringDefine.Home.DIALOG_BUTTON_CANCEL_ADVERTISING_CONFIRM)) return;
        if (!await RewardAdManager.Instance.Watch()) return;

        var repository = new AdvertisementGetItemRepository(this);
        await repository.ApiAdvertisementGetItem();
        if (repository.IsError()) return;
        homeView.AdvertisementLimitSetting();
        var gift = repository.Action;
        await ItemGetAdvertisingDoneDialog.Ask((ObjectType)gift.RewardObjectType, gift.RewardObjectId, gift.RewardQuantity);
    }

    void InitializeFundPerformer()
    {
        var restaurant = UserDataCache.Instance.UserData.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId());
        if (restaurant is null) return;
        var goal = DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel)?.Fund ?? 0;
        homeView.InitializeFundPerformer(header, restaurant.Fund, goal > 0 ? (float)restaurant.Fund / goal : 0);
    }
}
