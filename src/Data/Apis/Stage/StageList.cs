/*
 * Ties stage/list to a request without its own fields and a response that declares no stage data.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Stage;

/// <summary>Unused by the client.</summary>
[MessagePackObject]
public sealed record StageListRequest : RequestBase, IEndpoint<StageListResponse>
{
    public static string ApiPath => "stage/list";
}

[MessagePackObject]
public sealed record StageListResponse : ResponseBase;
