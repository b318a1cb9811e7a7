/*
 * Sends one display id and gets back at most one player, in the same UserFriend shape that the
 * friend list uses.
 */
using MessagePack;

namespace Data;

/// <summary>Finds a player by the public id.</summary>
[MessagePackObject]
public sealed record FriendSearchRequest : RequestBase, IEndpoint<FriendSearchResponse>
{
    public static string ApiPath => "friend/search";

    [Key("display_user_id")] public string? DisplayUserId { get; set; }
}

[MessagePackObject]
public sealed record FriendSearchResponse : ResponseBase<FriendSearchData>;

[MessagePackObject]
public sealed record FriendSearchData
{
    /// <summary>
    /// May be null, so check it before reading.
    /// </summary>
    [Key("user_friend")] public UserFriend? UserFriend { get; set; }
}
