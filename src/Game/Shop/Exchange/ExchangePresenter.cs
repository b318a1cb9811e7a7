namespace Game;

/// <summary>Leads through the tabs of the exchange and the offers behind them.</summary>
public sealed class ExchangePresenter : Component
{
    [Wired] ExchangeView exchangeView = null!;
    [Wired] ExchangeTokenListPresenter tokenListPresenter = null!;
    [Wired] ExchangeCharacterListPresenter characterListPresenter = null!;
    [Wired] ExchangeEventListPresenter eventListPresenter = null!;
    [Wired] ExchangeItemListPresenter itemListPresenter = null!;

    ExchangeTabType currentType;
    bool isEventDirect;

    public async Task Initialize(ExchangeSceneData sceneData)
    {
        exchangeView.Initialize(sceneData.ExchangeTabType);
        exchangeView.SelectTab.Subscribe(tab => SelectCreateContent(tab).Forget()).AddTo(this);
        exchangeView.BackButtonEvent.Subscribe(_ => SelectCreateContent(exchangeView.CurrentTab).Forget()).AddTo(this);
        exchangeView.HomeButtonEvent.Subscribe(_ => GoHome()).AddTo(this);
        characterListPresenter.OnSelect.Subscribe(group => ShowItems(characterListPresenter, group)).AddTo(this);
        eventListPresenter.OnSelect.Subscribe(group => ShowItems(eventListPresenter, group)).AddTo(this);

        await SelectCreateContent(exchangeView.CurrentTab);
        if (currentType != ExchangeTabType.Event || eventListPresenter.Find(sceneData.EventId) is not { } direct) return;
        ShowItems(eventListPresenter, direct);
        isEventDirect = true;
    }

    /// <summary>From offers back to their tab; whoever has come straight to those of an event goes home.</summary>
    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        if (currentType == ExchangeTabType.Item && !isEventDirect) SelectCreateContent(exchangeView.CurrentTab).Forget();
        else GoHome();
    }

    static void GoHome() => SceneCustomBase.Go(SceneName.HOME).Forget();

    ExchangeListPresenterBase ListOf(ExchangeTabType tab) => tab switch
    {
        ExchangeTabType.Costume => characterListPresenter,
        ExchangeTabType.Event => eventListPresenter,
        _ => tokenListPresenter,
    };

    /// <summary>Shows a tab with a fresh list, or tells why there is none. A tab that has been left meanwhile is passed over.</summary>
    async Task SelectCreateContent(ExchangeTabType tab)
    {
        (currentType, isEventDirect) = (tab, false);
        exchangeView.ChangeToTab(tab);
        exchangeView.ShowToken(ExchangeDefine.EXCHANGE_BASE_TOKEN_ID);
        var list = ListOf(tab);
        var isLocked = list.LockedText is not null && !UserDataCache.Instance.IsEndlessModeOpen();
        if (!isLocked && await list.DisplayUpdate()) return;
        if (currentType == tab) exchangeView.NotFoundPreview(isLocked ? list.LockedText! : list.EmptyText);
    }

    void ShowItems(ExchangeGroupListPresenterBase tab, ExchangeGroup group)
    {
        currentType = ExchangeTabType.Item;
        exchangeView.ChangeToTab(ExchangeTabType.Item);
        exchangeView.ShowToken(group.TokenId);
        itemListPresenter.Show(tab, group);
    }
}
