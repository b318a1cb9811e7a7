/*
 * Describes an offer as a price and a list of rewards, both given as object type, object id and
 * quantity, so one shape serves different kinds of things.
 */
using MessagePack;

namespace Data;

/// <summary>An offer of a product for tokens.</summary>
[MessagePackObject]
public sealed record ExchangeProduct
{
    [Key("exchange_id")] public int ExchangeId { get; set; }
    [Key("event_id")] public int EventId { get; set; }
    [Key("person_id")] public int PersonId { get; set; }
    [Key("name")] public string? Name { get; set; }
    [Key("description")] public string? Description { get; set; }
    [Key("payment_object_type")] public int PaymentObjectType { get; set; }
    [Key("payment_object_id")] public long PaymentObjectId { get; set; }
    [Key("payment_quantity")] public int PaymentQuantity { get; set; }
    [Key("exchange_rewards")] public ExchangeReward[]? ExchangeRewards { get; set; }
    [Key("exchange_limit")] public int ExchangeLimit { get; set; }
    /// <summary>
    /// Kept as text, as is the end; nothing here parses it, and it may be null.
    /// </summary>
    [Key("start_at")] public string? StartAt { get; set; }
    [Key("end_at")] public string? EndAt { get; set; }
}
