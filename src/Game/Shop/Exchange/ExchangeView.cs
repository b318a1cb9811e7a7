namespace Game;

/// <summary>The frame of the exchange: its tabs, the token that pays, and the ways out.</summary>
public sealed class ExchangeView : Component
{
    [Wired] TabController tabController = null!;
    [Wired] Image possessTokenImage = null!;
    [Wired] Text possessTokenText = null!;
    [Wired] Node possessTokenObject = null!;
    [Wired] EmptyMessage notFoundPreviewObject = null!;
    [Wired] Node tokenListPresenter = null!;
    [Wired] Node characterListPresenter = null!;
    [Wired] Node eventListPresenter = null!;
    [Wired] Node itemListPresenter = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton backButton = null!;

    readonly ImageLoader imageLoader = new();
    int tokenId;

    public Observable<Unit> HomeButtonEvent => field ??= homeButton.Taps();
    public Observable<Unit> BackButtonEvent => field ??= backButton.Taps();
    public Observable<ExchangeTabType> SelectTab => tabController.OnSelectedTabAsObservable.Select(index => (ExchangeTabType)index);
    public ExchangeTabType CurrentTab => (ExchangeTabType)tabController.SelectedTabIndex;

    public void Initialize(ExchangeTabType type)
    {
        tabController.SelectTab((int)type);
        UserDataCache.Instance.UserData.OnUpdateUserData.Subscribe(_ => ShowTokenCount()).AddTo(this);
    }

    public void ChangeToTab(ExchangeTabType tabType)
    {
        Show(tabType);
        possessTokenObject.Visible = tabType != ExchangeTabType.Event;
        notFoundPreviewObject.Node.Visible = false;
    }

    /// <summary>Tells the player something in place of a list.</summary>
    public void NotFoundPreview(string text)
    {
        Show(null);
        possessTokenObject.Visible = false;
        notFoundPreviewObject.Show(text);
    }

    /// <summary>Shows how many of these tokens the player has, from now on.</summary>
    public void ShowToken(int tokenId)
    {
        this.tokenId = tokenId;
        imageLoader.LoadTokenIcon(tokenId, possessTokenImage);
        ShowTokenCount();
    }

    void ShowTokenCount() => possessTokenText.Value = UserDataCache.Instance.UserData.GetTokenCount(tokenId).ToStringThousandSeparator();

    void Show(ExchangeTabType? tabType)
    {
        tokenListPresenter.Visible = tabType == ExchangeTabType.Token;
        characterListPresenter.Visible = tabType == ExchangeTabType.Costume;
        eventListPresenter.Visible = tabType == ExchangeTabType.Event;
        itemListPresenter.Visible = tabType == ExchangeTabType.Item;
    }
}
