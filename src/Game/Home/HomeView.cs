namespace Game;

/// <summary>The controls of the home screen.</summary>
public sealed class HomeView : Component
{
    const float SlideSeconds = 0.25f;

    [Wired] Node eventButton = null!;
    [Wired] Node changeOrientationButton = null!;
    [Wired] Node changeActiveUIButton = null!;
    [Wired] Node itemGetAdvertisingButton = null!;
    [Wired] Text advertisingPermitCount = null!;
    [Wired] Text puzzleCountText = null!;
    [Wired] Node stageLabel = null!;
    [Wired] Node endlessLabel = null!;
    [Wired] Node controls = null!;
    [Wired] FundAcquisitionPerformer fundAcquisitionPerformer = null!;

    bool hasEvent;

    static int RemainingGifts => UserDataCache.Instance.UserData.GetAdsCount(AdsCountType.GetItemInRestaurant);

    public void Initialize(bool hasEvent)
    {
        this.hasEvent = hasEvent;
        ShowGiftsLeft();
        Show(isControls: true, isWindow: false, isBack: false);
    }

    /// <summary>What a newcomer has no use for yet is not there.</summary>
    public void InitializeTutorial()
    {
        Show(isControls: true, isWindow: false, isBack: false);
        itemGetAdvertisingButton.Visible = false;
    }

    /// <summary>Lying, only the button is there that turns the window back.</summary>
    public void ChangedOrientation(bool lying) => Show(isControls: !lying, isWindow: lying, isBack: false);

    /// <summary>Hidden, only the button is there that brings the controls back.</summary>
    public void SetActiveUI(bool isActive)
    {
        Show(isControls: isActive, isWindow: false, isBack: !isActive);
        if (!isActive) return;
        controls.Position = new(0, -160);
        controls.MoveTo(Vector2.Zero, SlideSeconds, Ease.OutBack);
    }

    public void ShowGiftsLeft()
    {
        advertisingPermitCount.Value = $"{RemainingGifts}/{CurrencyDefine.GetAdsCountMax()}";
        itemGetAdvertisingButton.Visible = RemainingGifts > 0;
    }

    public void ShowStage(int stageId)
    {
        SetPuzzleLook(isEndless: false);
        puzzleCountText.Value = DatabaseManager.Instance.StageMasterTable.TryFindByStageId(stageId, out var stage) ? $"{stage.DisplayStageId}" : "";
    }

    public void ShowEndless() => SetPuzzleLook(isEndless: true);

    public void InitializeFundPerformer(Header header, int fund, float progress) => fundAcquisitionPerformer.Initialize(header, fund, progress);

    public void RunFundPerformer(FundPerformData fund) => fundAcquisitionPerformer.Run(fund);

    void SetPuzzleLook(bool isEndless) => (stageLabel.Visible, endlessLabel.Visible) = (!isEndless, isEndless);

    void Show(bool isControls, bool isWindow, bool isBack)
    {
        controls.Visible = isControls;
        eventButton.Visible = hasEvent;
        changeOrientationButton.Visible = isWindow;
        changeActiveUIButton.Visible = isBack;
    }
}
