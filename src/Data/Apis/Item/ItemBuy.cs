/*
 * Ties item/buy to a request without fields of its own and a response without its own payload.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Item;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record ItemBuyRequest : RequestBase, IEndpoint<ItemBuyResponse>
{
    public static string ApiPath => "item/buy";
}

[MessagePackObject]
public sealed record ItemBuyResponse : ResponseBase;
