namespace Game;

/// <summary>The order of the friend list, and who can get a heart.</summary>
public static class FriendModel
{
    /// <summary>The partners that a player can choose have the ids from 1 to this.</summary>
    const int Faces = 11;

    public static FriendSortType SortType
    {
        get => (FriendSortType)UtilPreferences.Instance.GetInt(PreferencesDefine.FRIEND_LIST_SORT_KEY, 0);
        private set => UtilPreferences.Instance.SetInt(PreferencesDefine.FRIEND_LIST_SORT_KEY, (int)value);
    }

    public static void SwitchSortType() => SortType = SortType == FriendSortType.Stamina ? FriendSortType.Login : FriendSortType.Stamina;

    /// <summary>Dates of one form sort as texts. Equal ones keep the server's order.</summary>
    public static UserFriend[] Sort(IEnumerable<UserFriend> friends) =>
        [.. friends.OrderBy(friend => SortType == FriendSortType.Stamina ? friend.EnableStaminaSendAt : friend.LastLoginAt, StringComparer.Ordinal)];

    /// <summary>The server tells nothing of how others look, so each id gets one of the cast's faces, always the same.</summary>
    public static int FindFace(UserFriend friend) => 1 + (friend.DisplayUserId ?? "").Sum(letter => letter) % Faces;

    public static bool CanGetHeart(UserFriend friend) => UtilDateTime.IsPeriodAfter(friend.EnableStaminaSendAt);
}
