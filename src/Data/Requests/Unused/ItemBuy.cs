using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record ItemBuyRequest : RequestBase, IEndpoint<ItemBuyResponse>
{
    public static string ApiPath => "item/buy";
}

[MessagePackObject]
public sealed record ItemBuyResponse : ResponseBase;
