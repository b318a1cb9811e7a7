namespace Game;

public sealed class ExchangeItemListRepository(INetWork owner)
    : ApiRepository<ExchangeItemListRequest, ExchangeItemListResponse, ExchangeItemListData>(owner)
{
    public Task<ExchangeItemListResponse?> ApiExchangeItemList() => Send(new());
}
