namespace Data;

/// <summary>The lists of the friend screen.</summary>
public enum FriendPanelType
{
    List = 1,
    Approve,
    Apply,
    Search,
}
