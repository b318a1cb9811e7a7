namespace Game;

/// <summary>The frame of the exchange: the tab that is open, and the token that pays there.</summary>
public sealed class ExchangeView : Component
{
    [Wired] Image possessTokenImage = null!;
    [Wired] Text possessTokenText = null!;
    [Wired] Node possessTokenObject = null!;
    [Wired] EmptyMessage notFoundPreviewObject = null!;
    [Wired] Node tokenListPresenter = null!;
    [Wired] Node characterListPresenter = null!;
    [Wired] Node eventListPresenter = null!;
    [Wired] Node itemListPresenter = null!;

    readonly ImageLoader imageLoader = new();
    int tokenId;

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

    protected override void OnCreate() => UserDataCache.Instance.UserData.OnUpdateUserData.Subscribe(_ => ShowTokenCount()).AddTo(this);

    void ShowTokenCount() => possessTokenText.Value = UserDataCache.Instance.UserData.GetTokenCount(tokenId).ToStringThousandSeparator();

    void Show(ExchangeTabType? tabType)
    {
        tokenListPresenter.Visible = tabType == ExchangeTabType.Token;
        characterListPresenter.Visible = tabType == ExchangeTabType.Costume;
        eventListPresenter.Visible = tabType == ExchangeTabType.Event;
        itemListPresenter.Visible = tabType == ExchangeTabType.Item;
    }
}
