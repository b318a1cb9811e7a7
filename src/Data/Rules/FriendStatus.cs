namespace Data;

/// <summary>How another player stands to the player.</summary>
public enum FriendStatus
{
    Others,
    Friend,
    Receive,
    Send,
}
