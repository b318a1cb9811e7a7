/*
 * Buys a shop item; purchase and isSale go out as plain numbers, unchecked here.
 */
namespace Game;

public sealed class ShopBuyRepository(INetWork owner) : ApiRepository<ShopBuyRequest, ShopBuyResponse>(owner)
{
    public Task ApiShopBuy(int shopItemId, int purchase, int isSale) =>
        Send(new() { ShopItemId = shopItemId, Purchase = purchase, IsSale = isSale });
}
