/*
 * Sends no field of its own to advertisement/get_item, so the gift is known only from the answer.
 * It comes as object type, id and quantity, under the same keys as in ExchangeReward.
 */
using MessagePack;

namespace Data;

/// <summary>Draws the gift for a watched video.</summary>
[MessagePackObject]
public sealed record AdvertisementGetItemRequest : RequestBase, IEndpoint<AdvertisementGetItemResponse>
{
    public static string ApiPath => "advertisement/get_item";
}

[MessagePackObject]
public sealed record AdvertisementGetItemResponse : ResponseBase<AdvertisementGetItemData>;

[MessagePackObject]
public sealed record AdvertisementGetItemData
{
    [Key("reward_object_type")] public int RewardObjectType { get; set; }
    [Key("reward_object_id")] public long RewardObjectId { get; set; }
    [Key("reward_quantity")] public int RewardQuantity { get; set; }
}
