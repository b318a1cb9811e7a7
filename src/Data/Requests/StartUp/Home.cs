/*
 * Sends a login bonus flag and receives flags for rewards, presents and friend requests, along
 * with the bonuses. The flags are ints, so one missing from the reply reads as 0.
 */
using MessagePack;

namespace Data;

/// <summary>Asked at every visit to the home screen; grants the login bonuses that are due.</summary>
[MessagePackObject]
public sealed record HomeRequest : RequestBase, IEndpoint<HomeResponse>
{
    public static string ApiPath => "home";

    [Key("is_login_bonus")] public int IsLoginBonus { get; set; }
}

[MessagePackObject]
public sealed record HomeResponse : ResponseBase<HomeData>;

[MessagePackObject]
public sealed record HomeData
{
    [Key("has_star_reward")] public int HasStarReward { get; set; }
    [Key("has_present")] public int HasPresent { get; set; }
    [Key("has_new_friend_request")] public int HasNewFriendRequest { get; set; }
    /// <summary>
    /// Null and an empty array are both possible, so handle the two alike.
    /// </summary>
    [Key("login_bonus")] public LoginBonus[]? LoginBonus { get; set; }
    [Key("next_login_bonus_date")] public string? NextLoginBonusDate { get; set; }
}
