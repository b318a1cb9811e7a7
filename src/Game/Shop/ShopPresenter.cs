namespace Game;

/// <summary>Answers the taps in the shop.</summary>
public sealed class ShopPresenter : Component, INetWork
{
    [Wired] ShopView shopView = null!;

    ShopModel shopModel = null!;

    Component INetWork.GetOwner => this;

    public Task Initialize(ShopSceneData? sceneData)
    {
        shopModel = new(this);
        var tab = sceneData?.ShopPanelType ?? ShopPanelType.Item;
        shopView.ChangeToTabButton(tab);
        Bind();
        return CreateTabContents(tab);
    }

    public void OnAndroidBackKey()
    {
        SoundManager.Instance.PlaySE(SeName.SE_BUTTON_POSITIVE03);
        GoHome();
    }

    static void GoHome() => SceneCustomBase.Go(SceneName.HOME).Forget();

    void Bind()
    {
        shopView.SelectTab.Subscribe(tab => CreateTabContents(tab).Forget()).AddTo(this);
        shopView.BuyEvent.Subscribe(goods => Buy(goods).Forget()).AddTo(this);
        shopView.DetailEvent.Subscribe(goods => ItemDetailDialog.Ask(goods).Forget()).AddTo(this);
        shopView.ItemCatalogButtonEvent.Subscribe(_ => MyItemCatalogDialog.Ask().Forget()).AddTo(this);
        shopView.HomeButtonEvent.Subscribe(_ => GoHome()).AddTo(this);
    }

    /// <summary>Reads a tab's goods anew. Those of a tab that the player has left meanwhile are dropped.</summary>
    async Task CreateTabContents(ShopPanelType tab)
    {
        shopView.ChangeToTabContents(tab);
        using var cover = LoadingManager.Instance.Cover();
        var goods = await shopModel.Load(tab);
        shopView.UpdateHeader();
        if (goods is not null && tab == shopView.Tab) shopView.ShowGoods(goods);
    }

    /// <summary>After a purchase, and after a refusal, what is on show is out of date.</summary>
    async Task Buy(ShopInfo goods)
    {
        var end = goods.ShopStone is { } stone ? await shopModel.BuyStone(stone) : await OnConfirm(goods);
        if (end != PurchaseEnd.Failed) await CreateTabContents(goods.ShopPanelType);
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
            if (await ShopNotices.ShowLack()) shopView.ChangeToTabButton(ShopPanelType.Stone);
            return PurchaseEnd.Failed;
        }

        var end = await shopModel.Buy(goods);
        if (end == PurchaseEnd.Bought)
            await ShopBuyDoneDialog.Ask(goods.ShopId, goods.ObjectType, goods.ItemName ?? "", goods.QuantityText, goods.Price, goods.IsPaid);
        return end;
    }
}
