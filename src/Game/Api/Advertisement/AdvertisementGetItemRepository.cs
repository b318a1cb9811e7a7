using Apis.Advertisement;

namespace Networks;

public sealed class AdvertisementGetItemRepository(INetWork owner)
    : ApiRepository<AdvertisementGetItemRequest, AdvertisementGetItemResponse>(owner)
{
    public AdvertisementGetItemData? Action => Response?.Action;

    public Task<AdvertisementGetItemResponse?> ApiAdvertisementGetItem() => Send(new());

    protected override bool IsWhole(AdvertisementGetItemResponse response) => response.Action is not null;
}
