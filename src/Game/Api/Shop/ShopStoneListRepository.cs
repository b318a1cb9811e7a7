/*
 * Requests the stone list and, unlike the other shop calls, returns the reply.
 */
namespace Game;

public sealed class ShopStoneListRepository(INetWork owner)
    : ApiRepository<ShopStoneListRequest, ShopStoneListResponse, ShopStoneListData>(owner)
{
    public Task<ShopStoneListResponse?> ApiShopStoneList() => Send(new());
}
