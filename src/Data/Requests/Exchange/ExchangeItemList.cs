/*
 * Fetches products and the player's counts as two flat arrays. Both carry exchange_id, so the
 * count for a product is found by that id; nothing here ties the arrays by position.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the costumes offered for tokens.</summary>
[MessagePackObject]
public sealed record ExchangeItemListRequest : RequestBase, IEndpoint<ExchangeItemListResponse>
{
    public static string ApiPath => "exchange/item_list";
}

[MessagePackObject]
public sealed record ExchangeItemListResponse : ResponseBase<ExchangeItemListData>;

[MessagePackObject]
public sealed record ExchangeItemListData
{
    [Key("exchange_products")] public ExchangeProduct[]? ExchangeProducts { get; set; }
    [Key("su_exchange_summaries")] public UserExchangeSummary[]? SuExchangeSummaries { get; set; }
}
