namespace Game;

/// <summary>Answers the taps in the shop.</summary>
public sealed class ShopPresenter : Component, IShop
{
    [Wired] ShopView shopView = null!;
    [Wired] TabController tabController = null!;
    [Wired] CustomButton itemCatalogButton = null!;

    ShopModel shopModel = null!;

    ShopPanelType Tab => (ShopPanelType)tabController.SelectedTabIndex;

    public Task Initialize(ShopSceneData? sceneData)
    {
        shopModel = new(this);
        tabController.SelectTab((int)(sceneData?.ShopPanelType ?? ShopPanelType.Item));
        tabController.OnSelectedTabAsObservable.Subscribe(_ => CreateTabContents().Forget()).AddTo(this);
        itemCatalogButton.OnClick(MyItemCatalogDialog.Ask);
        return CreateTabContents();
    }

    /// <summary>After a purchase, and after a refusal, what is on show is out of date.</summary>
    public async Task Buy(ShopInfo goods)
    {
        var end = goods.ShopStone is { } stone ? await shopModel.BuyStone(stone) : await OnConfirm(goods);
        if (end != PurchaseEnd.Failed) await CreateTabContents();
    }

    /// <summary>Reads the goods of the tab anew. Those of a tab that the player has left meanwhile are dropped.</summary>
    async Task CreateTabContents()
    {
        var tab = Tab;
        shopView.ChangeToTabContents(tab);
        using var cover = LoadingManager.Instance.Cover();
        var goods = await shopModel.Load(tab);
        shopView.UpdateHeader();
        if (goods is null || tab != Tab) return;
        shopView.ShowGoods(tab, goods);
        foreach (var each in Enum.GetValues<ShopPanelType>()) tabController.SetBadge((int)each, goods.IsNew(each));
    }

    async Task<PurchaseEnd> OnConfirm(ShopInfo goods)
    {
        if (!await ShopConfirmDialog.Ask(goods)) return PurchaseEnd.Failed;
        if (Sales.IsLimitReached(goods.LimitQuantity, goods.BoughtQuantity))
        {
            await ShopNotices.ShowLimit();
            return PurchaseEnd.Failed;
        }
        if (!Sales.CanPay(UserDataCache.Instance.UserData.SuUserParam!, goods.Price, onlyBought: goods.IsPaid))
        {
            if (await ShopNotices.ShowLack()) tabController.SelectTab((int)ShopPanelType.Stone);
            return PurchaseEnd.Failed;
        }

        var before = Sales.Purse(UserDataCache.Instance.UserData.SuUserParam!, goods.IsPaid);
        var end = await shopModel.Buy(goods);
        if (end == PurchaseEnd.Bought)
            await ShopBuyDoneDialog.Ask(goods.ShopId, goods.ObjectType, goods.ItemName ?? "", goods.QuantityText, before, goods.IsPaid);
        return end;
    }
}
