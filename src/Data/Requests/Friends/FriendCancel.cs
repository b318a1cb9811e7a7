/*
 * Sends a display id to friend/cancel; the answer adds no data of its own, just as with
 * friend/approval.
 */
using MessagePack;

namespace Data;

/// <summary>Withdraws a request.</summary>
[MessagePackObject]
public sealed record FriendCancelRequest : RequestBase, IEndpoint<FriendCancelResponse>
{
    public static string ApiPath => "friend/cancel";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
}

[MessagePackObject]
public sealed record FriendCancelResponse : ResponseBase;
