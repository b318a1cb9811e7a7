/*
 * Sends the other player's display id to friend/approval; the answer adds no data, so the friend
 * list is not returned with it.
 */
using MessagePack;

namespace Data;

/// <summary>Accepts another player's request.</summary>
[MessagePackObject]
public sealed record FriendApprovalRequest : RequestBase, IEndpoint<FriendApprovalResponse>
{
    public static string ApiPath => "friend/approval";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
}

[MessagePackObject]
public sealed record FriendApprovalResponse : ResponseBase;
