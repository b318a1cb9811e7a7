namespace Game;

/// <summary>The hub of the game: the home controls over the restaurant of the current country.</summary>
public sealed class HomeMain : SceneCustomBase
{
    [Wired] HomePresenter homePresenter = null!;
    [Wired("homePresenter")] HomeTutorial homeTutorial = null!;
    [Wired] LoginBonusManager loginBonusManager = null!;

    readonly Subject<Unit> backKey = new();
    RestaurantMain? restaurantMain;
    HomeData? homeData;
    bool isActiveUI = true;

    static bool IsTutorial => UserDataCache.Instance.IsTutorial;

    public static void TurnWindow() => Screen.Turn(!Screen.Lying);

    /// <summary>Hides all controls, or brings them back.</summary>
    public void ChangeActiveUI()
    {
        isActiveUI = !isActiveUI;
        restaurantMain.OrNull()?.SetActiveUI(isActiveUI);
        homePresenter.SetActiveUI(isActiveUI);
    }

    /// <summary>What the "+" beside the medals tells: how many are missing, the special order, or what holds it up.</summary>
    public async Task OpenGoal()
    {
        var masters = DatabaseManager.Instance;
        var player = UserDataCache.Instance.UserData;
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        if (player.FindUserRestaurant(countryId) is not { } restaurant) return;
        if (masters.RestaurantMasterTable.IsMaxLevel(countryId, restaurant.CountryLevel)) return;
        if (masters.MissionKeyMasterTable.FindByCountryIdAndLevel(countryId, restaurant.CountryLevel) is not { } order) return;

        if (restaurant.Fund < order.Fund) await KeyMissionConditionDialog.Ask();
        else if (!RestaurantUtility.CanExtend(countryId))
            await RestaurantUtility.ShowExtendRestrictionDialog(RestaurantRules.ExtendConditions(masters.Current, restaurant));
        else if (player.FindUserMission(countryId, order.MissionId) is not null && restaurantMain.OrNull() is { } main)
            await main.OpenKeyMissionDialog();
    }

    protected override async Task Loading()
    {
        if (IsTutorial) RestaurantLocalSaveData.SetCurrentCountryId(RulesDefine.TutorialCountry);
        else LeaveForeignCountry();
        restaurantMain = (await LoadBackgroundScene(SceneName.RESTAURANT)).Scene as RestaurantMain;
        if (IsTutorial) homePresenter.InitializeTutorial();
        else homeData = await homePresenter.Initialize();
        PlayBGM();
        if (homeData is { LoginBonus: not null }) await PrepareLoginBonus(homeData);
        if (restaurantMain is not null) await restaurantMain.PermanentSceneLoading();
    }

    protected override void Initialize()
    {
        // Without its data this screen only leads back to the title.
        if (!IsTutorial && homeData is null) return;

        Screen.Turned.Subscribe(_ => homePresenter.ChangedOrientation(Screen.Lying)).AddTo(this);

        if (restaurantMain is not null)
        {
            restaurantMain.PermanentSceneInitialize();
            restaurantMain.OnGetRewardFund.Subscribe(homePresenter.RunFundPerformer).AddTo(this);
            restaurantMain.OnResetRestaurant.Subscribe(_ => homePresenter.ResetFund()).AddTo(this);
        }
        if (IsTutorial) homeTutorial.Begin(restaurantMain!, PlayBGM);
        else Tell().Forget();
    }

    protected override void OnAndroidBackKeyCustom()
    {
        if (isActiveUI && !Screen.Lying)
        {
            backKey.OnNext(Unit.Default);
            Quit().Forget();
            return;
        }
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        if (Screen.Lying) TurnWindow();
        else ChangeActiveUI();
    }

    /// <summary>The cover is closed now: only here may the restaurant vanish and the window turn back.</summary>
    protected override void Destroy()
    {
        restaurantMain.OrNull()?.BackgroundScene(true);
        if (Screen.Lying) Screen.Turn(false);
    }

    /// <summary>The tutorial's country, and one that this account has no restaurant in, give way to the default.</summary>
    static void LeaveForeignCountry()
    {
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        if (countryId == RulesDefine.TutorialCountry || !UserDataCache.Instance.UserData.IsExistsCurrentCountry(countryId))
            RestaurantLocalSaveData.DeleteCurrentCountry();
    }

    void PlayBGM()
    {
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        if (UserDataCache.Instance.UserData.FindUserRestaurant(countryId) is not { } restaurant) return;
        if (DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, restaurant.CountryLevel) is not { } level) return;
        SoundManager.Instance.PlayBGM(string.IsNullOrEmpty(level.BgmFile) ? BgmName.BGM_10000001 : level.BgmFile);
    }

    /// <summary>
    /// What a visit tells the player, one after the other. A step that leads away awaits the way, or the next one counts
    /// as told and nobody has seen it.
    /// </summary>
    async Task Tell()
    {
        Func<Task>[] steps =
        [
            ShowLoginBonus, ShowInformation, ShowFanClubCancel, homePresenter.TellAddedStages, homePresenter.ExplainEndlessMode,
            () => restaurantMain.OrNull()?.Tell() ?? Task.CompletedTask,
        ];
        foreach (var step in steps) await step();
    }

    /// <summary>The cards are built behind the loading cover, or a quick player is gone before they come.</summary>
    async Task PrepareLoginBonus(HomeData data)
    {
        await loginBonusManager.Initialize(data.LoginBonus!);
        UtilPreferences.Instance.SetString(PreferencesDefine.NEXT_LOGIN_BONUS_DATE, data.NextLoginBonusDate ?? "");
    }

    /// <summary>The restaurant rests while the cards cover it.</summary>
    async Task ShowLoginBonus()
    {
        if (homeData is not { LoginBonus: not null }) return;
        using var rest = restaurantMain.OrNull()?.Hold();
        await loginBonusManager.Play(backKey);
    }

    /// <summary>The notices come with the first visit of a day.</summary>
    Task ShowInformation() => homeData is { LoginBonus: not null } ? HomePresenter.ShowInformation() : Task.CompletedTask;

    /// <summary>Tells that the fan club has lapsed, until the player has answered.</summary>
    static async Task ShowFanClubCancel()
    {
        var preferences = UtilPreferences.Instance;
        if (!preferences.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false)) return;
        var isAccepted = await DialogManager.Instance.ShowCommonDialog(
            StringDefine.FanClub.DIALOG_TITLE_EXPIRATION, StringDefine.FanClub.DIALOG_MESSAGE_EXPIRATION,
            StringDefine.Home.DIALOG_BUTTON_OK_FAN_CLUB, StringDefine.Home.DIALOG_BUTTON_CANCEL_FAN_CLUB);
        preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false);
        if (isAccepted) await Go(SceneName.FAN_CLUB);
    }

    static async Task Quit()
    {
        if (await DialogManager.Instance.ShowCommonDialog(
            StringDefine.Home.DIALOG_TITLE_APP_QUIT, StringDefine.Home.DIALOG_MESSAGE_APP_QUIT,
            StringDefine.Home.DIALOG_BUTTON_OK_APP_QUIT, StringDefine.Home.DIALOG_BUTTON_CANCEL_APP_QUIT)) Platform.Device.Quit();
    }
}
