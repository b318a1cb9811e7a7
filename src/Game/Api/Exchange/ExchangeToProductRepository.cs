namespace Game;

public sealed class ExchangeToProductRepository(INetWork owner)
    : ApiRepository<ExchangeToProductRequest, ExchangeToProductResponse, ExchangeToProductData>(owner)
{
    public Task<ExchangeToProductResponse?> ApiExchangeToProduct(ExchangeToProductContent[] exchangeToProductContents) =>
        Send(new() { ExchangeToProductContents = exchangeToProductContents });
}
