namespace Game;

/// <summary>Leads through the tabs of the exchange and the offers behind them.</summary>
public sealed class ExchangePresenter : Component
{
    [Wired] ExchangeView exchangeView = null!;
    [Wired] ExchangeTokenListPresenter tokenListPresenter = null!;
    [Wired] ExchangeCharacterListPresenter characterListPresenter = null!;
    [Wired] ExchangeEventListPresenter eventListPresenter = null!;
    [Wired] ExchangeItemListPresenter itemListPresenter = null!;
    [Wired] TabController tabController = null!;
    [Wired] CustomButton backButton = null!;

    ExchangeTabType currentType;
    bool isEventDirect;

    public async Task Initialize(ExchangeSceneData sceneData)
    {
        tabController.SelectTab((int)sceneData.ExchangeTabType);
        tabController.OnSelectedTabAsObservable.Subscribe(_ => ShowTab().Forget()).AddTo(this);
        backButton.OnClick(ShowTab);

        await ShowTab();
        if (currentType != ExchangeTabType.Event || eventListPresenter.Find(sceneData.EventId) is not { } direct) return;
        ShowItems(eventListPresenter, direct);
        isEventDirect = true;
    }

    /// <summary>From offers back to their tab; whoever has come straight to those of an event goes home.</summary>
    public void OnAndroidBackKey()
    {
        if (currentType != ExchangeTabType.Item || isEventDirect)
        {
            HomeButton.Press();
            return;
        }
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        ShowTab().Forget();
    }

    /// <param name="tab">Where the group comes from.</param>
    public void ShowItems(ExchangeGroupListPresenterBase tab, ExchangeGroup group)
    {
        currentType = ExchangeTabType.Item;
        exchangeView.ChangeToTab(ExchangeTabType.Item);
        exchangeView.ShowToken(group.TokenId);
        itemListPresenter.Show(tab, group);
    }

    ExchangeListPresenterBase ListOf(ExchangeTabType tab) => tab switch
    {
        ExchangeTabType.Costume => characterListPresenter,
        ExchangeTabType.Event => eventListPresenter,
        _ => tokenListPresenter,
    };

    /// <summary>Shows the chosen tab with a fresh list, or tells why there is none. A tab that has been left meanwhile is passed over.</summary>
    async Task ShowTab()
    {
        var tab = (ExchangeTabType)tabController.SelectedTabIndex;
        (currentType, isEventDirect) = (tab, false);
        exchangeView.ChangeToTab(tab);
        exchangeView.ShowToken(ExchangeDefine.EXCHANGE_BASE_TOKEN_ID);
        var list = ListOf(tab);
        var isLocked = list.LockedText is not null && !UserDataCache.Instance.IsEndlessModeOpen();
        if (!isLocked && await list.DisplayUpdate()) return;
        if (currentType == tab) exchangeView.NotFoundPreview(isLocked ? list.LockedText! : list.EmptyText);
    }
}
