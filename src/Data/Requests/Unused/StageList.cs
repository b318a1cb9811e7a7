using MessagePack;

namespace Data;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record StageListRequest : RequestBase, IEndpoint<StageListResponse>
{
    public static string ApiPath => "stage/list";
}

[MessagePackObject]
public sealed record StageListResponse : ResponseBase;
