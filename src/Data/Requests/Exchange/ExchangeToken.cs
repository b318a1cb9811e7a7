/*
 * Holds one offer as the token it gives and a price of object type, object id and quantity.
 */
using MessagePack;

namespace Data;

/// <summary>An offer of tokens for a restaurant's fund.</summary>
[MessagePackObject]
public sealed record ExchangeToken
{
    [Key("exchange_token_id")] public int ExchangeTokenId { get; set; }
    [Key("token_id")] public int TokenId { get; set; }
    [Key("description")] public string? Description { get; set; }
    [Key("payment_object_type")] public int PaymentObjectType { get; set; }
    /// <summary>
    /// An int here but a long in ExchangeProduct, so moving an id from there needs a narrowing
    /// cast.
    /// </summary>
    [Key("payment_object_id")] public int PaymentObjectId { get; set; }
    [Key("payment_quantity")] public int PaymentQuantity { get; set; }
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("end_at")] public string? EndAt { get; set; }
}
