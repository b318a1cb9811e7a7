/*
 * Sends offer ids with quantities as a list, so one call can cover several offers; the answer adds
 * no data of its own.
 */
using MessagePack;

namespace Data;

/// <summary>Exchanges restaurant funds for tokens.</summary>
[MessagePackObject]
public sealed record ExchangeToTokenRequest : RequestBase, IEndpoint<ExchangeToTokenResponse>
{
    public static string ApiPath => "exchange/to_token";

    [Key("exchange_to_token_contents")] public ExchangeToTokenContent[]? ExchangeToTokenContents { get; set; }
}

[MessagePackObject]
public sealed record ExchangeToTokenResponse : ResponseBase;
