/*
 * Calls exchange/token_list without a field of its own and gets back the offers, whose
 * exchange_token_id is what ExchangeToTokenContent sends to take one.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the offers of tokens for restaurant funds.</summary>
[MessagePackObject]
public sealed record ExchangeTokenListRequest : RequestBase, IEndpoint<ExchangeTokenListResponse>
{
    public static string ApiPath => "exchange/token_list";
}

[MessagePackObject]
public sealed record ExchangeTokenListResponse : ResponseBase<ExchangeTokenListData>;

[MessagePackObject]
public sealed record ExchangeTokenListData
{
    [Key("exchange_tokens")] public ExchangeToken[]? ExchangeTokens { get; set; }
}
