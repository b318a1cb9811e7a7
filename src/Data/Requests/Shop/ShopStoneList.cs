/*
 * Requests the crystal products without parameters of its own and receives ShopStone entries
 * beside the tab dates.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the crystal products.</summary>
[MessagePackObject]
public sealed record ShopStoneListRequest : RequestBase, IEndpoint<ShopStoneListResponse>
{
    public static string ApiPath => "shop/stone_list";
}

[MessagePackObject]
public sealed record ShopStoneListResponse : ResponseBase<ShopStoneListData>;

[MessagePackObject]
public sealed record ShopStoneListData
{
    [Key("shop_stone_list")] public ShopStone[]? ShopStoneList { get; set; }
    /// <summary>
    /// One object covering three tabs, not a list; null when absent.
    /// </summary>
    [Key("new_badge_list")] public ShopBadge? NewBadgeList { get; set; }
}
