/*
 * Sends a display id to friend/dissolve; the answer type adds nothing to ResponseBase, so no new
 * list comes with it.
 */
using MessagePack;

namespace Data;

/// <summary>Ends a friendship.</summary>
[MessagePackObject]
public sealed record FriendDissolveRequest : RequestBase, IEndpoint<FriendDissolveResponse>
{
    public static string ApiPath => "friend/dissolve";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
}

[MessagePackObject]
public sealed record FriendDissolveResponse : ResponseBase;
