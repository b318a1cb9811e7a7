/*
 * Ties user/name to a request that adds the new name to the base fields, and to a plain response.
 */
using Apis.CommonRequest;
using Apis.CommonResponse;
using MessagePack;
using Networks;

namespace Apis.User;

/// <summary>Renames the player.</summary>
[MessagePackObject]
public sealed record UserNameRequest : RequestBase, IEndpoint<UserNameResponse>
{
    public static string ApiPath => "user/name";

    [Key("name")] public string? Name { get; set; }
}

[MessagePackObject]
public sealed record UserNameResponse : ResponseBase;
