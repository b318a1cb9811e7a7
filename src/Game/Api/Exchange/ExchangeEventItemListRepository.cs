namespace Game;

public sealed class ExchangeEventItemListRepository(INetWork owner)
    : ApiRepository<ExchangeEventItemListRequest, ExchangeEventItemListResponse, ExchangeEventItemListData>(owner)
{
    public Task<ExchangeEventItemListResponse?> ApiExchangeEventItemList() => Send(new());
}
