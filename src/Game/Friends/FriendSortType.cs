namespace Game;

/// <summary>The orders of the friend list.</summary>
public enum FriendSortType
{
    /// <summary>Who could have had a heart for the longest time comes first.</summary>
    Stamina,

    /// <summary>Who has been away the longest comes first.</summary>
    Login,
}
