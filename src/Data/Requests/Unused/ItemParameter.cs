using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record ItemParameterRequest : RequestBase, IEndpoint<ItemParameterResponse>
{
    public static string ApiPath => "item/parameter";
}

[MessagePackObject]
public sealed record ItemParameterResponse : ResponseBase;
