using MessagePack;

namespace Data;

/// <summary>How many tokens are wanted by one offer.</summary>
[MessagePackObject]
public sealed record ExchangeToTokenContent
{
    [Key("exchange_token_id")] public int ExchangeTokenId { get; set; }
    [Key("quantity")] public int Quantity { get; set; }
}
