/*
 * Carries one present as a MessagePack map whose times stay unparsed text.
 */
using MessagePack;

namespace Data;

/// <summary>A present in the present box.</summary>
[MessagePackObject]
public sealed record UserPresent
{
    [Key("id")] public long Id { get; set; }
    [Key("quantity")] public int Quantity { get; set; }
    [Key("reward_object_type")] public int RewardObjectType { get; set; }
    /// <summary>
    /// A long, unlike the int ids in UserItem and UserFood, so narrowing it to int can overflow.
    /// </summary>
    [Key("reward_object_id")] public long RewardObjectId { get; set; }
    [Key("reward_quantity")] public int RewardQuantity { get; set; }
    [Key("message")] public string? Message { get; set; }
    [Key("limited_at")] public string? LimitedAt { get; set; }
    [Key("created_at")] public string? CreatedAt { get; set; }
}
