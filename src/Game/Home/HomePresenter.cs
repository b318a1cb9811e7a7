namespace Game;

/// <summary>Answers the taps on the home screen.</summary>
public sealed class HomePresenter : Component
{
    [Wired] HomeView homeView = null!;
    [Wired] Header header = null!;
    [Wired] CustomButton restaurantButton = null!;
    [Wired] CustomButton eventButton = null!;
    [Wired] CustomButton puzzleButton = null!;
    [Wired] CustomButton stageSelectButton = null!;
    [Wired] CustomButton changeOrientationButton = null!;
    [Wired] CustomButton changeActiveUIButton = null!;
    [Wired] CustomButton itemGetAdvertisingButton = null!;

    readonly HomeModel homeModel = new();
    PresentBox presentBox = null!;
    MenuBadgeData badge;

    /// <summary>Those of the visit's beginning. Where one has ended since, its own screen tells.</summary>
    List<EventMaster> events = [];

    HomeMain Main => Above<HomeMain>()!;

    /// <summary>Asks the server and fills the screen with its answer; fails when there is none.</summary>
    public async Task<HomeData> Initialize()
    {
        var isLoginBonus = UtilDateTime.IsPeriodAfter(UtilPreferences.Instance.GetString(PreferencesDefine.NEXT_LOGIN_BONUS_DATE, ""));
        if (await this.Send(new HomeRequest { IsLoginBonus = isLoginBonus.ToInt() }) is not { Action: var data })
            throw new OperationCanceledException("The home screen has no data.");

        header.Initialize(Header.HeaderType.Home, Header.CoinUpdateType.Animation);
        homeModel.Initialize();
        events = DatabaseManager.Instance.EventMasterTable.GetEventMastersToDisplayEndPeriod();
        homeView.Initialize(hasEvent: events.Count > 0);
        InitializeFundPerformer();
        if (homeModel.IsEndlessMode) homeView.ShowEndless();
        else homeView.ShowStage(HomeModel.GetNextStage());

        presentBox = new(this);
        badge = MenuBadgeData.Of(data);
        header.SetMenuButtonBadge(badge.Any);
        Bind();
        return data;
    }

    /// <summary>In the tutorial home has nothing to ask, and no button works by itself.</summary>
    public void InitializeTutorial()
    {
        header.Initialize(Header.HeaderType.Home, Header.CoinUpdateType.Animation);
        homeView.InitializeTutorial();
        homeView.ShowStage(Tutorial.StageOf(UserDataCache.Instance.UserData.SuUserParam!.TutorialStep));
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
    public Task TellAddedStages() => homeModel.TellAddedStages();

    public Task ExplainEndlessMode() => homeModel.IsEndlessMode ? SubTutorialManager.Show(PreferencesDefine.SUB_TUTORIAL_ENDLESS) : Task.CompletedTask;

    void Bind()
    {
        puzzleButton.OnClick(OpenPuzzle);
        restaurantButton.OnClick(() => OpenMap(CourseMapMain.MapType.RestaurantSelect));
        stageSelectButton.OnClick(() => OpenMap(CourseMapMain.MapType.CourseSelect));
        itemGetAdvertisingButton.OnClick(OfferGift);
        eventButton.OnClick(OpenEvent);
        changeOrientationButton.OnClick(HomeMain.TurnWindow);
        changeActiveUIButton.OnClick(Main.ChangeActiveUI);
        header.DiaPlusButton.OnClick(ShopInvitation.OpenShop);
        header.HeartPlusButton.OnClick(OpenHearts);
        header.MenuButton.OnClick(() => MenuDialog.Ask(badge, OpenEntry));
        header.CoinPlusButton.OnClick(Main.OpenGoal);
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
                HomeMain.TurnWindow();
                break;
            case MenuType.HideUi:
                menu.Hide();
                Main.ChangeActiveUI();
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
    async Task OpenEvent()
    {
        var chosen = events is [var single] ? single.EventId : await EventDialog.Ask(events);
        if (chosen is { } eventId) await SceneCustomBase.Go(SceneName.EVENT_TOP, new EventTopSceneData(eventId));
    }

    static Task OpenHearts() => UserDataCache.Instance.UserData.SuUserParam!.GetStamina() >= RulesDefine.USER_STAMINA_MAX
        ? DialogManager.Instance.ShowCommonDialog(StringDefine.Common.DIALOG_TITLE_MAX_STAMINA, StringDefine.Common.DIALOG_MESSAGE_MAX_STAMINA)
        : StaminaRecoverDialog.Ask();

    static Task OpenMap(CourseMapMain.MapType type) => SceneCustomBase.Go(SceneName.COURSE_MAP, new CourseMapData(type));

    /// <summary>The day's gift for a video.</summary>
    async Task OfferGift()
    {
        if (!await DialogManager.Instance.ShowCommonDialog(
            StringDefine.Home.DIALOG_TITLE_ADVERTISING_CONFIRM, StringDefine.Home.DIALOG_MESSAGE_ADVERTISING_CONFIRM,
            StringDefine.Home.DIALOG_BUTTON_OK_ADVERTISING_CONFIRM, StringDefine.Home.DIALOG_BUTTON_CANCEL_ADVERTISING_CONFIRM)) return;
        if (!await RewardAdManager.Instance.Watch()) return;

        if (await this.Send(new AdvertisementGetItemRequest()) is not { Action: var gift }) return;
        homeView.ShowGiftsLeft();
        await PrizeDialog.AskGift((ObjectType)gift.RewardObjectType, gift.RewardObjectId, gift.RewardQuantity);
    }

    void InitializeFundPerformer()
    {
        var restaurant = UserDataCache.Instance.UserData.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId());
        if (restaurant is null) return;
        // The largest restaurant has no goal left that the button could tell.
        header.CoinPlusButton.Node.Visible = !DatabaseManager.Instance.RestaurantMasterTable.IsMaxLevel(restaurant.CountryId, restaurant.CountryLevel);
        var goal = RestaurantRules.GoalOf(DatabaseManager.Instance.Current, restaurant);
        homeView.InitializeFundPerformer(header, restaurant.Fund, goal > 0 ? (float)restaurant.Fund / goal : 0);
    }
}
