using Apis.Shop;

namespace Networks;

public sealed class ShopStoneListRepository(INetWork owner) : ApiRepository<ShopStoneListRequest, ShopStoneListResponse>(owner)
{
    public ShopStoneListData? Action => Response?.Action;

    public Task<ShopStoneListResponse?> ApiShopStoneList() => Send(new());
}
