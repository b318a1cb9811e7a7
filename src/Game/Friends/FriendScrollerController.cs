/*
 * Supplies the rows of one panel from the list that SetFriends was given last.
 */
namespace Game;

/// <summary>The players on one panel.</summary>
public sealed class FriendScrollerController : ScrollerControllerBase<FriendScrollerCellView>
{
    readonly ImageLoader imageLoader = new();
    IReadOnlyList<UserFriend> friends = [];

    [Setting] public FriendPanelType Panel { get; set; }

    public void SetFriends(IReadOnlyList<UserFriend> list)
    {
        friends = list;
        // The new list has to be in place first, since the number of cells and their contents come
        // from it.
        Initialize();
    }

    protected override int GetNumberOfCells() => friends.Count;

    protected override void SetData(FriendScrollerCellView view, int dataIndex) => view.SetData(friends[dataIndex], Panel, imageLoader);
}
