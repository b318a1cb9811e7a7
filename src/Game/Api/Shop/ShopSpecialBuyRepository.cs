/*
 * Buys a special shop offer by its id; the task tells completion, not the reply.
 */
namespace Game;

public sealed class ShopSpecialBuyRepository(INetWork owner) : ApiRepository<ShopSpecialBuyRequest, ShopSpecialBuyResponse>(owner)
{
    public Task ApiShopSpecialBuy(int shopSpecialId, int isSale) => Send(new() { ShopSpecialId = shopSpecialId, IsSale = isSale });
}
