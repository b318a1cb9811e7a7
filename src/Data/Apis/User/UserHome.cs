/*
 * Ties user/home to its message types; the response declares no payload, leaving only what
 * ResponseBase holds.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.User;

/// <summary>Fetches the player parameters.</summary>
[MessagePackObject]
public sealed record UserHomeRequest : RequestBase, IEndpoint<UserHomeResponse>
{
    public static string ApiPath => "user/home";
}

[MessagePackObject]
public sealed record UserHomeResponse : ResponseBase;
