/*
 * Sends the confirm request for a stone purchase, keyed by the shop's stone id.
 */
namespace Game;

public sealed class ShopStoneBuyConfirmRepository(INetWork owner)
    : ApiRepository<ShopStoneBuyConfirmRequest, ShopStoneBuyConfirmResponse>(owner)
{
    public Task ApiShopStoneBuyConfirm(int shopStoneId) => Send(new() { ShopStoneId = shopStoneId });
}
