/*
 * Fetches events, products and the player's counts in one call, as three flat arrays. Products
 * share event_id with the events, and summaries share exchange_id with the products, so a caller
 * joins them by these ids.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the products offered for event tokens.</summary>
[MessagePackObject]
public sealed record ExchangeEventItemListRequest : RequestBase, IEndpoint<ExchangeEventItemListResponse>
{
    public static string ApiPath => "exchange/event_item_list";
}

[MessagePackObject]
public sealed record ExchangeEventItemListResponse : ResponseBase<ExchangeEventItemListData>;

[MessagePackObject]
public sealed record ExchangeEventItemListData
{
    [Key("event_exchanges")] public EventExchange[]? EventExchanges { get; set; }
    [Key("exchange_products")] public ExchangeProduct[]? ExchangeProducts { get; set; }
    [Key("su_exchange_summaries")] public UserExchangeSummary[]? SuExchangeSummaries { get; set; }
}
