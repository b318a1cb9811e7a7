/*
 * Sends several display ids in one call; the answer carries an id array of its own, so a caller
 * can compare it with what was sent.
 */
using MessagePack;

namespace Data;

/// <summary>Sends a heart to friends.</summary>
[MessagePackObject]
public sealed record FriendStaminaSendRequest : RequestBase, IEndpoint<FriendStaminaSendResponse>
{
    public static string ApiPath => "friend/stamina/send";

    [Key("display_user_ids")] public string[]? DisplayUserIds { get; set; }
}

[MessagePackObject]
public sealed record FriendStaminaSendResponse : ResponseBase<FriendStaminaSendData>;

[MessagePackObject]
public sealed record FriendStaminaSendData
{
    [Key("display_user_ids")] public string[]? DisplayUserIds { get; set; }
    /// <summary>
    /// One text for the whole answer, not one per friend.
    /// </summary>
    [Key("enable_stamina_send_at")] public string? EnableStaminaSendAt { get; set; }
}
