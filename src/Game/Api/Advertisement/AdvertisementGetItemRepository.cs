using Apis.Advertisement;

namespace Networks;

public sealed class AdvertisementGetItemRepository(INetWork owner)
    : ApiRepository<AdvertisementGetItemRequest, AdvertisementGetItemResponse, AdvertisementGetItemData>(owner)
{
    public Task<AdvertisementGetItemResponse?> ApiAdvertisementGetItem() => Send(new());
}
