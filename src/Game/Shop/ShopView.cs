namespace Game;

/// <summary>The widgets of the shop: a list for each tab, the tabs and the player's crystals.</summary>
public sealed class ShopView : Component
{
    const float FadeSeconds = 0.2f;

    [Wired] TabController tabController = null!;
    [Wired] ShopScrollerController[] lists = null!;
    [Wired] Node emptyText = null!;
    [Wired] StoneCount stoneCount = null!;
    [Wired] CustomButton homeButton = null!;
    [Wired] CustomButton itemCatalogButton = null!;

    public Observable<ShopPanelType> SelectTab => tabController.OnSelectedTabAsObservable.Select(index => (ShopPanelType)index);
    public Observable<ShopInfo> BuyEvent => lists.Select(list => list.ClickBuyEvent).Merge();
    public Observable<ShopInfo> DetailEvent => lists.Select(list => list.ClickDetailEvent).Merge();
    public Observable<Unit> HomeButtonEvent { get; private set; } = null!;
    public Observable<Unit> ItemCatalogButtonEvent { get; private set; } = null!;

    public ShopPanelType Tab => (ShopPanelType)tabController.SelectedTabIndex;

    /// <summary>Shows a tab, as a tap on it does.</summary>
    public void ChangeToTabButton(ShopPanelType tab) => tabController.SelectTab((int)tab);

    public void ChangeToTabContents(ShopPanelType tab)
    {
        for (var i = 0; i < lists.Length; i++) lists[i].Node.Visible = i == (int)tab;
        emptyText.Visible = false;
    }

    /// <summary>The first goods of a tab fade in. Later ones take the place of those in view without a flicker.</summary>
    public void ShowGoods(ShopGoods goods)
    {
        var list = lists[(int)Tab];
        if (list.IsEmpty)
        {
            list.Node.Alpha = 0;
            list.Node.FadeTo(1, FadeSeconds);
        }
        list.SetCellData(goods.Rows);
        emptyText.Visible = goods.Rows.Length == 0;
        for (var i = 0; i < lists.Length; i++) tabController.SetBadge(i, goods.IsNew((ShopPanelType)i));
    }

    public void UpdateHeader() => stoneCount.Refresh();

    protected override void OnCreate() => (HomeButtonEvent, ItemCatalogButtonEvent) = (homeButton.Taps(), itemCatalogButton.Taps());
}
