using MessagePack;

namespace Data;

/// <summary>How often the player has taken an offer.</summary>
[MessagePackObject]
public sealed record UserExchangeSummary
{
    [Key("exchange_id")] public int ExchangeId { get; set; }
    [Key("count")] public int Count { get; set; }
}
