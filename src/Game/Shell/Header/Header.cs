namespace Game;

/// <summary>The bar at the top: what the player has, always as the last reply said.</summary>
public sealed class Header : Component
{
    /// <summary>The screen below it, each with frames of its own.</summary>
    public enum HeaderType { Home, Puzzle, Event }

    /// <summary>Who writes the medals: an effect of the screen, which counts them up, or the header.</summary>
    public enum CoinUpdateType { Animation, Normal }

    [Wired] FrameHeart frameHeart = null!;
    [Wired] FrameDia frameDia = null!;
    [Wired] FrameCoin frameCoin = null!;
    [Wired] Node frameStar = null!;
    [Wired] Text frameStarText = null!;
    [Wired] CustomButton menuButton = null!;
    [Wired] Node menuButtonBadge = null!;

    IDisposable? changes;
    DateTime? recoverDateTime;
    int shownSeconds;

    public CustomButton MenuButton => menuButton;
    public CustomButton HeartPlusButton => frameHeart.PlusButton;
    public CustomButton DiaPlusButton => frameDia.PlusButton;
    public CustomButton CoinPlusButton => frameCoin.PlusButton;
    public FrameCoin FrameCoin => frameCoin;

    static UserData UserData => UserDataCache.Instance.UserData;

    /// <summary>Shows the frames of that type and follows the player state from now on.</summary>
    public void Initialize(HeaderType type = HeaderType.Home, CoinUpdateType coinUpdateType = CoinUpdateType.Normal)
    {
        SetHeaderType(type);
        SetMenuButtonBadge(false);
        UserParameterUpdate(coinUpdateType);
        changes?.Dispose();
        changes = UserData.OnUpdateUserData.Subscribe(_ => UserParameterUpdate(coinUpdateType)).AddTo(this);
    }

    /// <summary>Shows the present state, medals included.</summary>
    public void HeaderUpdate() => UserParameterUpdate(CoinUpdateType.Normal);

    public void SetActiveMenu(bool isActive) => menuButton.Node.Visible = isActive;

    public void SetActivePlusButton(bool isActive) =>
        HeartPlusButton.Node.Visible = DiaPlusButton.Node.Visible = CoinPlusButton.Node.Visible = isActive;

    public void SetMenuButtonBadge(bool isEnable) => menuButtonBadge.Visible = isEnable;

    /// <summary>Where medals fly to.</summary>
    public Node GetHeaderCoin() => frameCoin.Icon;

    protected override void OnUpdate(float dt)
    {
        if (recoverDateTime is not { } due) return;
        var remaining = due - UtilDateTime.Now;
        if (remaining <= TimeSpan.Zero) HeaderUpdate();
        else ShowTime(remaining);
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) HeaderUpdate();
    }

    void SetHeaderType(HeaderType type)
    {
        var isHome = type == HeaderType.Home;
        frameCoin.Node.Visible = isHome;
        frameStar.Visible = !isHome;
        if (isHome) return;
        SetActiveMenu(false);
        SetActivePlusButton(false);
    }

    void UserParameterUpdate(CoinUpdateType coinUpdateType)
    {
        if (UserData.SuUserParam is not { } player) return;
        frameHeart.SetHeart(player.GetStamina(), RulesDefine.USER_STAMINA_MAX);
        recoverDateTime = Hearts.NextAt(player.Stamina, player.StaminaLastUpdatedAt, UtilDateTime.Now);
        shownSeconds = -1;
        if (recoverDateTime is { } due) ShowTime(due - UtilDateTime.Now);
        frameDia.SetDiaText(player.GetCurrentStone());
        frameStarText.Value = player.Star.ToStringThousandSeparator();
        if (UserData.FindUserRestaurant(RestaurantLocalSaveData.GetCurrentCountryId()) is { } restaurant)
            ShowRestaurant(restaurant, coinUpdateType);
    }

    void ShowTime(TimeSpan remaining)
    {
        var seconds = (int)remaining.TotalSeconds;
        if (seconds == shownSeconds) return;
        shownSeconds = seconds;
        frameHeart.UpdateTimer(StringDefine.Common.REMAIN_TEXT + UtilDateTime.GetTotalMSDateFormat(remaining));
    }

    void ShowRestaurant(UserRestaurant restaurant, CoinUpdateType coinUpdateType)
    {
        var masters = DatabaseManager.Instance;
        frameCoin.SetLevelText($"{restaurant.CountryLevel}");
        frameCoin.SetColor(Util.GetColor(masters.CountryMasterTable.FindByCountryId(restaurant.CountryId).MainColor));
        // The tutorial ends in the largest hut, and explains the gauge there.
        frameCoin.ShowGauge(UserDataCache.Instance.IsTutorial || !masters.RestaurantMasterTable.IsMaxLevel(restaurant.CountryId, restaurant.CountryLevel));
        if (coinUpdateType != CoinUpdateType.Normal) return;
        frameCoin.SetCoinText(restaurant.Fund);
        if (masters.MissionKeyMasterTable.FindByCountryIdAndLevel(restaurant.CountryId, restaurant.CountryLevel) is { } mission)
            frameCoin.UpdateCoinGauge(restaurant.Fund, mission.Fund);
    }
}
