namespace Data;

/// <summary>How another player stands to the player.</summary>
public enum FriendStatus
{
    Others,
    Friend,
    Receive,
    Send,
}

/// <summary>The lists of the friend screen.</summary>
public enum FriendPanelType
{
    List = 1,
    Approve,
    Apply,
    Search,
}
