/*
 * Requests the list of special offers; the signature gives the caller no reply object.
 */
namespace Game;

public sealed class ShopSpecialListRepository(INetWork owner)
    : ApiRepository<ShopSpecialListRequest, ShopSpecialListResponse, ShopSpecialListData>(owner)
{
    public Task ApiShopSpecialList() => Send(new());
}
