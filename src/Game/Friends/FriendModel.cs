using Apis.Friend;
using App;
using Utility;

namespace Friends;

/// <summary>The order of the friend list, and who can get a heart.</summary>
public static class FriendModel
{
    public static FriendSortType SortType
    {
        get => (FriendSortType)UtilPreferences.Instance.GetInt(PreferencesDefine.FRIEND_LIST_SORT_KEY, 0);
        private set => UtilPreferences.Instance.SetInt(PreferencesDefine.FRIEND_LIST_SORT_KEY, (int)value);
    }

    public static void SwitchSortType() => SortType = SortType == FriendSortType.Stamina ? FriendSortType.Login : FriendSortType.Stamina;

    /// <summary>Dates of one form sort as texts. Equal ones keep the server's order.</summary>
    public static UserFriend[] Sort(IEnumerable<UserFriend> friends) =>
        [.. friends.OrderBy(friend => SortType == FriendSortType.Stamina ? friend.EnableStaminaSendAt : friend.LastLoginAt, StringComparer.Ordinal)];

    public static bool CanGetHeart(UserFriend friend) => UtilDateTime.IsPeriodAfter(friend.EnableStaminaSendAt);
}
