namespace Game;

/// <summary>
/// Carries out what the player wants with others. What takes several requests holds one loading cover until its list has
/// arrived: no tap on a tab may come between, or another panel would be filled than the one in view.
/// </summary>
public sealed class FriendPresenter : Component
{
    [Wired] FriendView friendView = null!;
    [Wired] TabController tabController = null!;
    [Wired] CustomButton findButton = null!;
    [Wired] CustomButton searchButton = null!;
    [Wired] CustomButton staminaSendButton = null!;

    FriendPanelType Panel => (FriendPanelType)tabController.SelectedTabIndex + 1;

    /// <summary>Binds before it asks: a player who finds no server can leave, or try a tab again.</summary>
    public async Task Initialize()
    {
        tabController.SelectTab(0);
        friendView.ShowPanel(Panel);
        tabController.OnSelectedTabAsObservable.Subscribe(_ => OnSelectTab().Forget()).AddTo(this);
        findButton.OnClick(() => tabController.SelectTab((int)FriendPanelType.Search - 1));
        searchButton.OnClick(Search);
        staminaSendButton.OnClick(() => SendHearts(friendView.WaitingForHearts));
        await ShowList();
    }

    /// <summary>Asks the player, then the server.</summary>
    public async Task CarryOut(FriendAction action, UserFriend friend)
    {
        if (await FriendConfirmDialog.Ask(friend, action) && await Change(friend, action))
            await DialogManager.Instance.ShowCommonDialog(action.DoneTitle, action.DoneMessage);
    }

    public async Task SendHearts(params UserFriend[] friends)
    {
        if (await GiveHearts(friends)) await DialogManager.Instance.ShowCommonDialog(StringDefine.STAMINA_SEND_TITLE, StringDefine.STAMINA_SEND_MESSAGE);
    }

    async Task OnSelectTab()
    {
        friendView.ShowPanel(Panel);
        await ShowList();
    }

    /// <summary>Fills the panel in view from a fresh list; false when there is none.</summary>
    async Task<bool> ShowList()
    {
        if (await this.Send(new FriendListRequest { Type = (int)Panel }) is not { Action: var list }) return false;
        friendView.SetList(Panel, list);
        tabController.SetBadge((int)FriendPanelType.Approve - 1, list.IsNewOtherRequest.ToBool());
        return true;
    }

    async Task Search()
    {
        if (await this.Send(new FriendSearchRequest { DisplayUserId = friendView.SearchedId }) is { } reply) friendView.SetFound(reply.Action.UserFriend);
    }

    /// <summary>A refusal brings a fresh list too: the other player has done something meanwhile.</summary>
    async Task<bool> Change(UserFriend friend, FriendAction action)
    {
        using var cover = LoadingManager.Instance.Cover();
        var error = await action.Send(this, friend.DisplayUserId!);
        return error is null or { ErrorTransitionId: 0 } && await ShowList() && error is null;
    }

    /// <summary>Whether anybody got one: a friendship may have ended meanwhile.</summary>
    async Task<bool> GiveHearts(UserFriend[] friends)
    {
        using var cover = LoadingManager.Instance.Cover();
        var reply = await this.Send(new FriendStaminaSendRequest { DisplayUserIds = [.. friends.Select(friend => friend.DisplayUserId!)] });
        return reply is not null && await ShowList() && reply.Action.DisplayUserIds is { Length: > 0 };
    }
}
