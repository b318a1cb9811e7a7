/*
 * Works as UserHomeRequest does, but by the path user/other/parameter and with its own response
 * type.
 */
using MessagePack;

namespace Data;

/// <summary>Fetches the player parameters.</summary>
[MessagePackObject]
public sealed record UserOtherParameterRequest : RequestBase, IEndpoint<UserOtherParameterResponse>
{
    public static string ApiPath => "user/other/parameter";
}

[MessagePackObject]
public sealed record UserOtherParameterResponse : ResponseBase;
