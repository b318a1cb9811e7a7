namespace Game;

public sealed class ExchangeTokenListRepository(INetWork owner)
    : ApiRepository<ExchangeTokenListRequest, ExchangeTokenListResponse, ExchangeTokenListData>(owner)
{
    public Task<ExchangeTokenListResponse?> ApiExchangeTokenList() => Send(new());
}
