/*
 * Requests the special products without parameters of its own; the reply joins them with the same
 * ShopBadge type that the other shop lists use.
 */
using MessagePack;

namespace Data;

/// <summary>Lists the sets and subscriptions.</summary>
[MessagePackObject]
public sealed record ShopSpecialListRequest : RequestBase, IEndpoint<ShopSpecialListResponse>
{
    public static string ApiPath => "shop/special_list";
}

[MessagePackObject]
public sealed record ShopSpecialListResponse : ResponseBase<ShopSpecialListData>;

[MessagePackObject]
public sealed record ShopSpecialListData
{
    [Key("shop_special_list")] public ShopSpecial[]? ShopSpecialList { get; set; }
    /// <summary>
    /// A single object that may be null, not a list.
    /// </summary>
    [Key("new_badge_list")] public ShopBadge? NewBadgeList { get; set; }
}
