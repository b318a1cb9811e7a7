/*
 * Shows what FriendPresenter has fetched and keeps the friends of the List panel for sorting and
 * for hearts. SetList fills whichever panel is named, SetFound the Search panel; the List panel
 * alone goes through SetFriends, which also sets the sort and heart buttons.
 */
namespace Game;

/// <summary>The four panels of the friend screen, with search field and buttons.</summary>
public sealed class FriendView : Component
{
    const int IdLength = 8;

    /// <summary>
    /// Lies in the order of FriendPanelType, whose value for the first tab is 1: a type's panel has
    /// the index of its value less one.
    /// </summary>
    [Wired] FriendPanel[] panels = null!;
    [Wired] Text friendCountText = null!;
    [Wired] Text heartExplanatoryText = null!;
    [Wired] Text searchTitle = null!;
    [Wired] CustomButton staminaSendButton = null!;
    [Wired] CustomButton sortButton = null!;
    [Wired] TextField inputField = null!;
    [Wired] Node glassImage = null!;
    [Wired] CustomButton searchButton = null!;
    [Wired] CustomButton deleteButton = null!;

    /// <summary>
    /// Kept in the server's order. Only a sorted copy goes to the panel, so each switch sorts from
    /// the same start.
    /// </summary>
    UserFriend[] friends = [];

    /// <summary>The id to look for.</summary>
    public string SearchedId => inputField.Value;

    /// <summary>Everybody who can get a heart.</summary>
    public UserFriend[] WaitingForHearts => Array.FindAll(friends, FriendModel.CanGetHeart);

    public void ShowPanel(FriendPanelType type)
    {
        for (var i = 0; i < panels.Length; i++) panels[i].SetVisible(i == (int)type - 1);
    }

    public void SetList(FriendPanelType type, FriendListData data)
    {
        // Takes back the title that SetFound has put there.
        searchTitle.Value = StringDefine.SEARCH_TITLE;
        // Without a GcUser nothing follows the slash, as in "5 / ".
        friendCountText.Value = $"{data.FriendNum} / {UserDataCache.Instance.UserData.GcUser?.FriendNumMax}";
        if (type == FriendPanelType.List) SetFriends(data.UserFriends ?? []);
        else panels[(int)type - 1].Show(data.UserFriends ?? []);
    }

    public void SetFound(UserFriend? found)
    {
        searchTitle.Value = StringDefine.FRIEND_SEARCH_TITLE;
        panels[(int)FriendPanelType.Search - 1].Show(found is null ? [] : [found]);
    }

    protected override void OnCreate()
    {
        heartExplanatoryText.Value = StringDefine.HEART_EXPLANATORY;
        inputField.Placeholder = StringDefine.SEARCH_PLACEHOLDER;
        inputField.Accept = UtilCharacterCheck.AcceptId;
        inputField.Changed.Subscribe(OnInputCheck).AddTo(this);
        inputField.EndEdit.Subscribe(text => inputField.Value = UtilCharacterCheck.OnEndEditCheck(text, IdLength)).AddTo(this);
        deleteButton.OnClick(() => inputField.Value = "");
        sortButton.OnClick(() =>
        {
            // Has to come before SetFriends, which reads the stored order for both the list and
            // the caption.
            FriendModel.SwitchSortType();
            SetFriends(friends);
        });
        // Sets the state of an empty field at the start, before any change is reported: glass
        // visible, delete button hidden, search inactive.
        OnInputCheck("");
    }

    void SetFriends(UserFriend[] list)
    {
        friends = list;
        panels[(int)FriendPanelType.List - 1].Show(FriendModel.Sort(list));
        sortButton.SetText(FriendModel.SortType == FriendSortType.Stamina ? StringDefine.SORT_STAMINA_SEND : StringDefine.SORT_LAST_LOGIN);
        // Counts from the field assigned above, so the button is off when nobody can get a heart.
        staminaSendButton.Interactable = WaitingForHearts.Length > 0;
    }

    void OnInputCheck(string text)
    {
        glassImage.Visible = text.Length == 0;
        deleteButton.Node.Visible = text.Length > 0;
        searchButton.Interactable = text.Length > 0;
    }
}
