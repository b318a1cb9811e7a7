using MessagePack;

namespace Data;

/// <summary>How often one offer is taken.</summary>
[MessagePackObject]
public sealed record ExchangeToProductContent
{
    [Key("exchange_id")] public int ExchangeId { get; set; }
    [Key("quantity")] public int Quantity { get; set; }
}
