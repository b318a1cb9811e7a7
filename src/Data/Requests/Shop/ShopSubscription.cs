/*
 * Describes a delivery by process type, object type, object id and quantity; ShopSpecial holds an
 * array of these, so one subscription can have several.
 */
using MessagePack;

namespace Data;

/// <summary>A thing that a subscription delivers.</summary>
[MessagePackObject]
public sealed record ShopSubscription
{
    [Key("process_type")] public int ProcessType { get; set; }
    [Key("process_object_type")] public int ProcessObjectType { get; set; }
    [Key("process_object_id")] public int ProcessObjectId { get; set; }
    [Key("process_quantity")] public int ProcessQuantity { get; set; }
}
