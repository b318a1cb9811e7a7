/*
 * Calls user/home without a field of its own; the answer type adds nothing to ResponseBase.
 */
using MessagePack;

namespace Data;

/// <summary>Fetches the player parameters.</summary>
[MessagePackObject]
public sealed record UserHomeRequest : RequestBase, IEndpoint<UserHomeResponse>
{
    public static string ApiPath => "user/home";
}

[MessagePackObject]
public sealed record UserHomeResponse : ResponseBase;
