namespace Game;

/// <summary>Asks the server and the store for the shop.</summary>
public sealed class ShopModel(INetWork netWork)
{
    readonly VokPurchaseManager vokPurchaseManager = new(netWork);

    /// <summary>What a tab offers now; null after an error, of which the player has been told.</summary>
    public async Task<ShopGoods?> Load(ShopPanelType tab)
    {
        switch (tab)
        {
            case ShopPanelType.Item:
                var items = new ShopListRepository(netWork);
                await items.ApiShopList();
                return items.IsError() ? null : new([.. (items.Action.ShopItemList ?? []).Select(item => new ShopInfo(item))], items.Action.NewBadgeList);
            case ShopPanelType.Special:
                var specials = new ShopSpecialListRepository(netWork);
                await specials.ApiShopSpecialList();
                return specials.IsError() ? null : new([.. (specials.Action.ShopSpecialList ?? []).Select(special => new ShopInfo(special))], specials.Action.NewBadgeList);
            default:
                return await vokPurchaseManager.ShowStoneShop();
        }
    }

    public Task<PurchaseEnd> BuyStone(ShopStone stone) => vokPurchaseManager.SelectedPurchaseProduct(stone);

    /// <summary>Buys one of the goods that cost crystals.</summary>
    public async Task<PurchaseEnd> Buy(ShopInfo goods)
    {
        var isSale = goods.IsSale ? 1 : 0;
        if (goods.ShopPanelType == ShopPanelType.Item)
        {
            var item = new ShopBuyRepository(netWork);
            await item.ApiShopBuy(goods.ShopId, purchase: 1, isSale);
            return item.GetPurchaseEnd();
        }
        var special = new ShopSpecialBuyRepository(netWork);
        await special.ApiShopSpecialBuy(goods.ShopId, isSale);
        return special.GetPurchaseEnd();
    }
}
