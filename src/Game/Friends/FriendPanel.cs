namespace Game;

/// <summary>One tab's list, or what stands there when it is empty.</summary>
public sealed class FriendPanel : Component
{
    [Wired] FriendScrollerController list = null!;
    [Wired] Node filled = null!;
    [Wired] Node notExist = null!;

    /// <summary>A panel that was empty says so again only when a fresh list has said it.</summary>
    public void SetVisible(bool isVisible)
    {
        Node.Visible = isVisible;
        notExist.Visible = false;
    }

    public void Show(IReadOnlyList<UserFriend> friends)
    {
        filled.Visible = friends.Count > 0;
        notExist.Visible = friends.Count == 0;
        list.SetFriends(friends);
    }

    /// <summary>Nothing is known until the first list has arrived.</summary>
    protected override void OnCreate() => filled.Visible = notExist.Visible = false;
}
