/*
 * Describes one exchange offer as an immutable row: the payment as object type, object id and
 * quantity, a limit, and a start and end kept as text. What the buyer receives is not told here
 * but in ExchangeRewardMaster, whose key is the same exchange_id.
 */
using MessagePack;

namespace Data;

/// <summary>A product offered for tokens.</summary>
[MessagePackObject]
public sealed record ExchangeProductMaster
{
    [Key("exchange_id"), MasterKey] public int ExchangeId { get; init; }
    [Key("type")] public int Type { get; init; }
    [Key("event_id")] public int EventId { get; init; }
    [Key("person_id")] public int PersonId { get; init; }
    [Key("name")] public string? Name { get; init; }
    [Key("description")] public string? Description { get; init; }
    [Key("payment_object_type")] public int PaymentObjectType { get; init; }

    /// <summary>The token that pays.</summary>
    [Key("payment_object_id")] public int PaymentObjectId { get; init; }
    [Key("payment_quantity")] public int PaymentQuantity { get; init; }
    [Key("exchange_limit")] public int ExchangeLimit { get; init; }
    [Key("start_at")] public string? StartAt { get; init; }
    [Key("end_at")] public string? EndAt { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
