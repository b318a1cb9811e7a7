using Apis.Home;
using App;
using Database;
using Networks;
using Performances;
using Puzzles;
using Restaurants;
using Shops;
using StageSelect;
using Utility;

namespace Homes;

/// <summary>Turns the taps of the home screen into dialogs and requests for other scenes.</summary>
public sealed class HomePresenter : Component, INetWork
{
    [Wired] HomeView homeView = null!;
    [Wired] Header header = null!;

    readonly HomeModel homeModel = new();
    readonly Subject<SceneChangeData> sceneChangeSubject = new();
    readonly Subject<Unit> onClickHeaderCoinSubject = new();
    readonly Subject<Unit> windowChange = new();
    readonly Subject<Unit> activeUIChange = new();

    public Observable<SceneChangeData> ChangeSceneName => sceneChangeSubject;
    public Observable<Unit> OnClickHeaderCoinSubject => onClickHeaderCoinSubject;

    /// <summary>The player wants the window turned.</summary>
    public Observable<Unit> WindowChange => windowChange;

    /// <summary>The player wants the controls hidden or back.</summary>
    public Observable<Unit> ActiveUIChange => activeUIChange;

    Component INetWork.GetOwner => this;

    static DialogManager Dialogs => DialogManager.Instance;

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

        CreateDialogs(repository.Action!);
        Bind();
        return repository.Action!;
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

    public void UpdateHeader() => header.HeaderUpdate();

    public void ShowInformation(Action onClosed)
    {
        Dialogs.ShowDialog<WebViewDialog>()!.Open(
            StringDefine.Home.DIALOG_TITLE_NOTICE, UrlDefine.ConnectionHost + UrlDefine.NOTICE_URL, onClosed);
    }

    /// <summary>Tells once that the fan club has lapsed, and then that stages were added, if that is so.</summary>
    public void ShowFanClubCancel()
    {
        var preferences = UtilPreferences.Instance;
        if (!preferences.GetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false))
        {
            homeModel.PuzzleStageAddDialog();
            return;
        }
        preferences.SetBool(PreferencesDefine.IS_FUN_CLUB_CANCEL_DISPLAY, false);
        Dialogs.ShowCommonDialog(StringDefine.FanClub.DIALOG_TITLE_EXPIRATION, StringDefine.FanClub.DIALOG_MESSAGE_EXPIRATION).SetButtonEvent(
            () =>
            {
                Dialogs.HideDialog();
                RequestScene(SceneName.FAN_CLUB);
            },
            () =>
            {
                if (!homeModel.PuzzleStageAddDialog()) Dialogs.HideDialog();
            },
            StringDefine.Home.DIALOG_BUTTON_OK_FAN_CLUB, StringDefine.Home.DIALOG_BUTTON_CANCEL_FAN_CLUB);
    }

    void CreateDialogs(HomeData homeData)
    {
        if (Dialogs.GetDialog<WebViewDialog>() is null) Dialogs.AddDialog(WebViewDialog.Create());
        var start = StageStartDialog.Provide();
        start.ShopInvitationCallback = RequestStoneShop;
        start.SetCloseEvent(Dialogs.HideDialog);

        var menu = MenuDialog.Provide();
        menu.ChangeSceneEvent = sceneChangeSubject.OnNext;
        menu.WindowChangeEvent = () => windowChange.OnNext(Unit.Default);
        menu.HideUiEvent = () => activeUIChange.OnNext(Unit.Default);
        menu.InformationEvent = () => ShowInformation(() => Dialogs.ShowDialog<MenuDialog>());
        menu.CreateButton(homeData);
        menu.OnUpdateBadge.Subscribe(badge => header.SetMenuButtonBadge(badge.Any)).AddTo(this);
        header.SetMenuButtonBadge(menu.Badge.Any);
    }

    void Bind()
    {
        homeView.TapPuzzleButton.Subscribe(_ => OpenPuzzle()).AddTo(this);
        homeView.OnClickRestaurantButton.Subscribe(_ => RequestMap(CourseMapMain.MapType.RestaurantSelect)).AddTo(this);
        homeView.OnClickStageSelectButton.Subscribe(_ => RequestMap(CourseMapMain.MapType.CourseSelect)).AddTo(this);
        homeView.OnClickAdvertisementItemGetButton.Subscribe(_ => OfferGift()).AddTo(this);
        homeView.OnClickEventButton.Subscribe(_ => RequestScene(SceneName.EVENT_TOP)).AddTo(this);
        homeView.OnClickWindowButton.Subscribe(windowChange.OnNext).AddTo(this);
        homeView.OnClickActiveUIButton.Subscribe(activeUIChange.OnNext).AddTo(this);
        header.DiaPlusButtonEvent += RequestStoneShop;
        header.HeartPlusButtonEvent += OpenHearts;
        header.MenuButtonEvent += () => Dialogs.ShowDialog<MenuDialog>();
        header.CoinPlusButtonEvent += () => onClickHeaderCoinSubject.OnNext(Unit.Default);
    }

    void OpenPuzzle()
    {
        if (homeModel.IsEndlessMode)
        {
            RequestScene(SceneName.ENDLESS_STAGE_SELECT);
            return;
        }
        var start = StageStartDialog.Provide();
        start.SetStageID(HomeModel.GetNextStage(), PuzzleGameType.Normal);
        start.SetHeaderActive(true);
        Dialogs.ShowDialog<StageStartDialog>();
    }

    void OpenHearts()
    {
        if (UserDataCache.Instance.UserData.SuUserParam!.GetStamina() >= Common.USER_STAMINA_MAX)
        {
            Dialogs.ShowCommonDialog(StringDefine.Common.DIALOG_TITLE_MAX_STAMINA, StringDefine.Common.DIALOG_MESSAGE_MAX_STAMINA);
            return;
        }
        var recover = StaminaRecoverDialog.Provide();
        recover.ShopInvitationCallback = RequestStoneShop;
        recover.SetCloseCallback(Dialogs.HideDialog);
        Dialogs.ShowDialog<StaminaRecoverDialog>();
    }

    void OfferGift() => Dialogs.ShowCommonDialog(
        StringDefine.Home.DIALOG_TITLE_ADVERTISING_CONFIRM, StringDefine.Home.DIALOG_MESSAGE_ADVERTISING_CONFIRM).SetButtonEvent(
            () => RewardAdManager.Instance.OnShowAd(
                _ => GetGift().Forget(),
                () => Dialogs.ShowCommonDialog(StringDefine.Ad.DIALOG_TITLE_AD_PLAY_ERROR, StringDefine.Ad.DIALOG_MESSAGE_AD_PLAY_ERROR)),
            Dialogs.HideDialog,
            StringDefine.Home.DIALOG_BUTTON_OK_ADVERTISING_CONFIRM, StringDefine.Home.DIALOG_BUTTON_CANCEL_ADVERTISING_CONFIRM);

    async Task GetGift()
    {
        var repository = new AdvertisementGetItemRepository(this);
        await repository.ApiAdvertisementGetItem();
        if (repository.IsError()) return;

        homeView.AdvertisementLimitSetting();
        var gift = repository.Action!;
        ItemGetAdvertisingDoneDialog.Provide().SetGift((ObjectType)gift.RewardObjectType, gift.RewardObjectId, gift.RewardQuantity);
        Dialogs.ShowDialog<ItemGetAdvertisingDoneDialog>();
    }

    void InitializeFundPerformer()
    {
        var restaurant = UserDataCache.Instance.UserData.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId());
        if (restaurant is null) return;
        var goal = DatabaseManager.Instance.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel)?.Fund ?? 0;
        homeView.InitializeFundPerformer(header, restaurant.Fund, goal > 0 ? (float)restaurant.Fund / goal : 0);
    }

    void RequestScene(string name, object? args = null) => sceneChangeSubject.OnNext(new(0, name, args));

    void RequestStoneShop() => RequestScene(SceneName.SHOP, new ShopSceneData(ShopPanelType.Stone));

    void RequestMap(CourseMapMain.MapType type) => RequestScene(SceneName.COURSE_MAP, new CourseMapData(type));
}
