namespace Game;

public sealed class ExchangeToTokenRepository(INetWork owner) : ApiRepository<ExchangeToTokenRequest, ExchangeToTokenResponse>(owner)
{
    public Task ApiExchangeToToken(ExchangeToTokenContent[] exchangeToTokenContents) =>
        Send(new() { ExchangeToTokenContents = exchangeToTokenContents });
}
