/*
 * Requests the products without parameters of its own and receives them together with the badge
 * dates for the shop tabs.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the item products.</summary>
[MessagePackObject]
public sealed record ShopListRequest : RequestBase, IEndpoint<ShopListResponse>
{
    public static string ApiPath => "shop/list";
}

[MessagePackObject]
public sealed record ShopListResponse : ResponseBase<ShopListData>;

[MessagePackObject]
public sealed record ShopListData
{
    [Key("shop_item_list")] public ShopItem[]? ShopItemList { get; set; }
    /// <summary>
    /// One object, not a list, in spite of its name.
    /// </summary>
    [Key("new_badge_list")] public ShopBadge? NewBadgeList { get; set; }
}
