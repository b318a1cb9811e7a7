/*
 * Sends the receipt of a stone purchase on as the text given.
 */
namespace Game;

public sealed class ShopStoneBuyRepository(INetWork owner) : ApiRepository<ShopStoneBuyRequest, ShopStoneBuyResponse>(owner)
{
    public Task ApiShopStoneBuy(string receipt) => Send(new() { Receipt = receipt });
}
