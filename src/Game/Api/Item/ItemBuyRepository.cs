/*
 * Sends an item purchase request without arguments; the returned task exposes no reply.
 */
namespace Game;

public sealed class ItemBuyRepository(INetWork owner) : ApiRepository<ItemBuyRequest, ItemBuyResponse>(owner)
{
    public Task ApiItemBuy() => Send(new());
}
