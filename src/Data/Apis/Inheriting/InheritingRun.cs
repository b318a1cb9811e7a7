/*
 * Ties inheriting/run to a request and a response that carry only what their base types define.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.Inheriting;

/// <summary>Unused forerunner of the account transfer.</summary>
[MessagePackObject]
public sealed record InheritingRunRequest : RequestBase, IEndpoint<InheritingRunResponse>
{
    public static string ApiPath => "inheriting/run";
}

[MessagePackObject]
public sealed record InheritingRunResponse : ResponseBase;
