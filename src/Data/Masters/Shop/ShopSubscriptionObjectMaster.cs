using MessagePack;

namespace Data;

/// <summary>A thing that a subscription delivers.</summary>
[MessagePackObject]
public sealed record ShopSubscriptionObjectMaster
{
    [Key("shop_subscription_object_id"), MasterKey] public int ShopSubscriptionObjectId { get; init; }
    [Key("shop_subscription_id")] public int ShopSubscriptionId { get; init; }

    /// <summary>1 delivers at purchase, 2 every day.</summary>
    [Key("process_type")] public int ProcessType { get; init; }

    /// <summary>The number of daily deliveries; 0 is the whole term.</summary>
    [Key("process_hook_param")] public int ProcessHookParam { get; init; }
    [Key("process_object_type")] public int ProcessObjectType { get; init; }
    [Key("process_object_id")] public int ProcessObjectId { get; init; }
    [Key("process_quantity")] public int ProcessQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
