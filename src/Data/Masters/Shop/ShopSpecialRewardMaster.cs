/*
 * Lists one content of a special product, joined to ShopSpecialMaster by ShopSpecialId; because
 * the key is a separate id, one set can have several such rows.
 */
using MessagePack;

namespace Data;

/// <summary>A thing that a set contains.</summary>
[MessagePackObject]
public sealed record ShopSpecialRewardMaster
{
    [Key("shop_special_reward_id"), MasterKey] public int ShopSpecialRewardId { get; init; }
    [Key("shop_special_id")] public int ShopSpecialId { get; init; }
    [Key("reward_object_type")] public int RewardObjectType { get; init; }
    [Key("reward_object_id")] public int RewardObjectId { get; init; }
    [Key("reward_quantity")] public int RewardQuantity { get; init; }
    [Key("memo")] public string? Memo { get; init; }
}
