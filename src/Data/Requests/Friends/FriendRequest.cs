/*
 * Sends the display id of the player to be asked to friend/request; the answer adds no data of its
 * own.
 */
using MessagePack;

namespace Data;

/// <summary>Asks another player to become a friend.</summary>
[MessagePackObject]
public sealed record FriendRequestRequest : RequestBase, IEndpoint<FriendRequestResponse>
{
    public static string ApiPath => "friend/request";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
}

[MessagePackObject]
public sealed record FriendRequestResponse : ResponseBase;
