namespace Game;

public sealed class AdvertisementGetItemRepository(INetWork owner)
    : ApiRepository<AdvertisementGetItemRequest, AdvertisementGetItemResponse, AdvertisementGetItemData>(owner)
{
    public Task<AdvertisementGetItemResponse?> ApiAdvertisementGetItem() => Send(new());
}
