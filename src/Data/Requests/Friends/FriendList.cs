/*
 * One call serves several lists: the number in Type picks which, and the answer has the same shape
 * for them, with the counts beside the players.
 */
using MessagePack;

namespace Data;

/// <summary>Lists friends, requests or recommended players.</summary>
[MessagePackObject]
public sealed record FriendListRequest : RequestBase, IEndpoint<FriendListResponse>
{
    public static string ApiPath => "friend/list";

    [Key("type")] public int Type { get; set; }
}

[MessagePackObject]
public sealed record FriendListResponse : ResponseBase<FriendListData>;

[MessagePackObject]
public sealed record FriendListData
{
    [Key("user_friends")] public UserFriend[]? UserFriends { get; set; }
    [Key("friend_num")] public int FriendNum { get; set; }
    [Key("self_request_num")] public int SelfRequestNum { get; set; }
    /// <summary>
    /// A flag kept as an int, not a bool, to match the message.
    /// </summary>
    [Key("is_new_other_request")] public int IsNewOtherRequest { get; set; }
}
