/*
 * Sends the display id to friend/rejection, the counterpart of friend/approval with the same field
 * and an answer without data of its own.
 */
using MessagePack;

namespace Data;

/// <summary>Refuses another player's request.</summary>
[MessagePackObject]
public sealed record FriendRejectionRequest : RequestBase, IEndpoint<FriendRejectionResponse>
{
    public static string ApiPath => "friend/rejection";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
}

[MessagePackObject]
public sealed record FriendRejectionResponse : ResponseBase;
