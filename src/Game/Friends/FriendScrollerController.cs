namespace Game;

/// <summary>The players on one panel.</summary>
public sealed class FriendScrollerController : ScrollerControllerBase<FriendScrollerCellView>
{
    readonly Subject<(UserFriend Friend, FriendAction? Action)> chosen = new();
    readonly ImageLoader imageLoader = new();
    IReadOnlyList<UserFriend> friends = [];

    [Setting] public FriendPanelType Panel { get; set; }

    /// <summary>What the player wants with whom; no action means a heart.</summary>
    public Observable<(UserFriend Friend, FriendAction? Action)> Chosen => chosen;

    public void SetFriends(IReadOnlyList<UserFriend> list)
    {
        friends = list;
        Initialize();
    }

    protected override int GetNumberOfCells() => friends.Count;

    protected override void SetData(FriendScrollerCellView view, int dataIndex) => view.SetData(friends[dataIndex], Panel, imageLoader, chosen.OnNext);
}
