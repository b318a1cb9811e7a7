/*
 * Describes one offer that takes a payment for tokens: TokenId names the TokenMaster row, the
 * payment fields say what is taken, and the period is kept as text. Several offers may name one
 * token, so FindByTokenId returns a list.
 */
using MessagePack;

namespace Data;

/// <summary>An offer of tokens for a restaurant's fund.</summary>
[MessagePackObject]
public sealed record ExchangeTokenMaster
{
    [Key("exchange_token_id"), MasterKey] public int ExchangeTokenId { get; init; }
    [Key("token_id")] public int TokenId { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("payment_object_type")] public int PaymentObjectType { get; init; }

    /// <summary>The country whose restaurant pays.</summary>
    [Key("payment_object_id")] public int PaymentObjectId { get; init; }
    [Key("payment_quantity")] public int PaymentQuantity { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
