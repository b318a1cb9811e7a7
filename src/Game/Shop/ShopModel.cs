namespace Game;

/// <summary>Asks the server and the store for the shop.</summary>
public sealed class ShopModel(Component asker)
{
    readonly VokPurchaseManager vokPurchaseManager = new(asker);

    /// <summary>What a tab offers now; null after an error, of which the player has been told.</summary>
    public async Task<ShopGoods?> Load(ShopPanelType tab)
    {
        switch (tab)
        {
            case ShopPanelType.Item:
                if (await asker.Send(new ShopListRequest()) is not { Action: var items }) return null;
                return new([.. (items.ShopItemList ?? []).Select(item => new ShopInfo(item))], items.NewBadgeList);
            case ShopPanelType.Special:
                if (await asker.Send(new ShopSpecialListRequest()) is not { Action: var specials }) return null;
                return new([.. (specials.ShopSpecialList ?? []).Select(special => new ShopInfo(special))], specials.NewBadgeList);
            default:
                return await vokPurchaseManager.ShowStoneShop();
        }
    }

    public Task<PurchaseEnd> BuyStone(ShopStone stone) => vokPurchaseManager.SelectedPurchaseProduct(stone);

    /// <summary>Buys one of the goods that cost crystals.</summary>
    public async Task<PurchaseEnd> Buy(ShopInfo goods)
    {
        var isSale = goods.IsSale.ToInt();
        return goods.ShopPanelType == ShopPanelType.Item
            ? (await asker.Try(new ShopBuyRequest { ShopItemId = goods.ShopId, Purchase = 1, IsSale = isSale })).Error.ToPurchaseEnd()
            : (await asker.Try(new ShopSpecialBuyRequest { ShopSpecialId = goods.ShopId, IsSale = isSale })).Error.ToPurchaseEnd();
    }
}
