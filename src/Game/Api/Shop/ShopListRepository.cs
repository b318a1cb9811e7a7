/*
 * Requests the shop list; the caller awaits completion and gets no reply object.
 */
namespace Game;

public sealed class ShopListRepository(INetWork owner) : ApiRepository<ShopListRequest, ShopListResponse, ShopListData>(owner)
{
    public Task ApiShopList() => Send(new());
}
