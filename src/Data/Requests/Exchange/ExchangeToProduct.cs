using MessagePack;

namespace Data;

/// <summary>Exchanges tokens for a product.</summary>
[MessagePackObject]
public sealed record ExchangeToProductRequest : RequestBase, IEndpoint<ExchangeToProductResponse>
{
    public static string ApiPath => "exchange/to_product";

    [Key("exchange_to_product_contents")] public ExchangeToProductContent[]? ExchangeToProductContents { get; set; }
}

[MessagePackObject]
public sealed record ExchangeToProductResponse : ResponseBase<ExchangeToProductData>
{
    /// <summary>The list of goods is fetched anew and tells what is left.</summary>
    public override bool IsWhole() => true;
}

[MessagePackObject]
public sealed record ExchangeToProductData
{
    [Key("su_exchange_summaries")] public UserExchangeSummary[]? SuExchangeSummaries { get; set; }
}
