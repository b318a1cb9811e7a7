/*
 * Sends a ShopStone id; the reply has no answer field of its own, so the verdict must come through
 * the inherited ResponseBase members.
 */
using MessagePack;

namespace Data;

/// <summary>Asks whether a crystal product may be bought.</summary>
[MessagePackObject]
public sealed record ShopStoneBuyConfirmRequest : RequestBase, IEndpoint<ShopStoneBuyConfirmResponse>
{
    public static string ApiPath => "shop/buy_stone_confirm";

    [Key("shop_stone_id")] public int ShopStoneId { get; set; }
}

[MessagePackObject]
public sealed record ShopStoneBuyConfirmResponse : ResponseBase;
