using Apis.Home;
using App;
using Database;
using Networks;
using Restaurants;
using Utility;

namespace Homes;

/// <summary>The hub of the game: the home controls over the restaurant of the current country.</summary>
public sealed class HomeMain : SceneCustomBase
{
    [Wired] HomePresenter homePresenter = null!;

    RestaurantMain? restaurantMain;
    HomeData? homeData;
    bool isActiveUI = true;

    protected override async Task Loading()
    {
        LeaveForeignCountry();
        restaurantMain = await LoadRestaurant();
        homeData = await homePresenter.Initialize();
        PlayBGM();
        if (restaurantMain is not null) await restaurantMain.PermanentSceneLoading();
    }

    protected override void Initialize()
    {
        homePresenter.ChangeSceneName.Subscribe(ChangeSceneTo).AddTo(this);
        homePresenter.OnClickHeaderCoinSubject.Subscribe(_ => OnClickCoin()).AddTo(this);
        homePresenter.WindowChange.Subscribe(_ => Screen.Turn(!Screen.Lying)).AddTo(this);
        homePresenter.ActiveUIChange.Subscribe(_ => ChangeActiveUI()).AddTo(this);
        Screen.Turned.Subscribe(_ => homePresenter.ChangedOrientation(Screen.Lying)).AddTo(this);

        if (restaurantMain is not null)
        {
            restaurantMain.PermanentSceneInitialize();
            restaurantMain.OnGetRewardFund.Subscribe(homePresenter.RunFundPerformer).AddTo(this);
            restaurantMain.OnResetRestaurant.Subscribe(_ => homePresenter.UpdateHeader()).AddTo(this);
        }
        ShowNotices();
    }

    protected override void OnAndroidBackKeyCustom()
    {
        if (!isActiveUI)
        {
            SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
            ChangeActiveUI();
            return;
        }
        var dialogs = DialogManager.Instance;
        dialogs.ShowCommonDialog(StringDefine.Home.DIALOG_TITLE_APP_QUIT, StringDefine.Home.DIALOG_MESSAGE_APP_QUIT).SetButtonEvent(
            () =>
            {
                dialogs.HideDialog();
                Platform.Device.Quit();
            },
            dialogs.HideDialog, StringDefine.Home.DIALOG_BUTTON_OK_APP_QUIT, StringDefine.Home.DIALOG_BUTTON_CANCEL_APP_QUIT);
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
        if (countryId == Common.TUTORIAL_COUNTRY || !UserDataCache.Instance.UserData.IsExistsCurrentCountry(countryId))
            RestaurantLocalSaveData.DeleteCurrentCountry();
    }

    async Task<RestaurantMain?> LoadRestaurant()
    {
        if (!Scenes.Exists(SceneName.RESTAURANT)) return null;
        return (await LoadBackgroundScene(SceneName.RESTAURANT)).Scene as RestaurantMain;
    }

    void PlayBGM()
    {
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        if (UserDataCache.Instance.UserData.FindUserRestaurant(countryId) is not { } restaurant) return;
        if (DatabaseManager.Instance.RestaurantMasterTable.FindByCountryIdAndCountryLevel(countryId, restaurant.CountryLevel) is not { } level) return;
        SoundManager.Instance.PlayBGM(string.IsNullOrEmpty(level.BgmFile) ? BgmName.BGM_10000001 : level.BgmFile);
    }

    void ShowNotices()
    {
        if (homeData is not { LoginBonus: not null })
        {
            homePresenter.ShowFanClubCancel();
            return;
        }
        UtilPreferences.Instance.SetString(PreferencesDefine.NEXT_LOGIN_BONUS_DATE, homeData.NextLoginBonusDate ?? "");
        homePresenter.ShowInformation(homePresenter.ShowFanClubCancel);
    }

    /// <summary>"Title" and "Splash" replace all scenes, as "Puzzle" does; the others come on top.</summary>
    void ChangeSceneTo(SceneChangeData change)
    {
        if (change.SceneName is SceneName.PUZZLE or SceneName.TITLE or SceneName.SPLASH)
            ChangeScene(change.SceneName, change.Args, FadeType.NormalFade);
        else
            ChangeNextScene(change.SceneName!, change.Args, FadeType.NormalFade);
    }

    void ChangeActiveUI()
    {
        isActiveUI = !isActiveUI;
        restaurantMain.OrNull()?.SetActiveUI(isActiveUI);
        homePresenter.SetActiveUI(isActiveUI);
    }

    /// <summary>What the "+" beside the medals answers: how many are missing, the special order, or what holds it up.</summary>
    void OnClickCoin()
    {
        var masters = DatabaseManager.Instance;
        var player = UserDataCache.Instance.UserData;
        var countryId = RestaurantLocalSaveData.GetCurrentCountryId();
        if (player.FindUserRestaurant(countryId) is not { } restaurant) return;
        if (masters.RestaurantMasterTable.IsMaxLevel(countryId, restaurant.CountryLevel)) return;
        if (masters.MissionKeyMasterTable.FindByCountryIdAndLevel(countryId, restaurant.CountryLevel) is not { } order) return;

        if (restaurant.Fund < order.Fund)
        {
            KeyMissionConditionDialog.Provide();
            DialogManager.Instance.ShowDialog<KeyMissionConditionDialog>();
        }
        else if (RestaurantUtiltiy.IsCanExtend(countryId))
        {
            if (player.FindUserMission(countryId, order.MissionId) is not null) restaurantMain.OrNull()?.OpenKeyMissionDialog();
        }
        else
        {
            RestaurantUtiltiy.ShowExtendRestrictionDialog(RestaurantRules.ExtendConditions(masters.Current, restaurant));
        }
    }
}
