namespace Game;

/// <summary>
/// Carries out what the player wants with others. What takes several requests holds one loading cover until its list has
/// arrived: no tap on a tab may come between, or another panel would be filled than the one in view.
/// </summary>
public sealed class FriendPresenter : Component, INetWork
{
    [Wired] FriendView friendView = null!;
    [Wired] TabController tabController = null!;

    Component INetWork.GetOwner => this;

    FriendPanelType Panel => (FriendPanelType)tabController.SelectedTabIndex + 1;

    /// <summary>Binds before it asks: a player who finds no server can leave, or try a tab again.</summary>
    public async Task Initialize()
    {
        tabController.SelectTab(0);
        friendView.ShowPanel(Panel);
        tabController.OnSelectedTabAsObservable.Subscribe(_ => OnSelectTab().Forget()).AddTo(this);
        friendView.HomeButtonEvent.Subscribe(_ => SceneCustomBase.Go(SceneName.HOME).Forget()).AddTo(this);
        friendView.FindButtonEvent.Subscribe(_ => tabController.SelectTab((int)FriendPanelType.Search - 1)).AddTo(this);
        friendView.SearchButtonEvent.Subscribe(id => Search(id).Forget()).AddTo(this);
        friendView.StaminaSendButtonEvent.Subscribe(ids => SendHearts(ids).Forget()).AddTo(this);
        friendView.Chosen.Subscribe(chosen => Answer(chosen.Friend, chosen.Action).Forget()).AddTo(this);
        await ShowList();
    }

    async Task OnSelectTab()
    {
        friendView.ShowPanel(Panel);
        await ShowList();
    }

    /// <summary>Fills the panel in view from a fresh list; false when there is none.</summary>
    async Task<bool> ShowList()
    {
        var repository = new FriendListRepository(this);
        await repository.ApiFriendList(Panel);
        if (repository.IsError()) return false;
        friendView.SetList(Panel, repository.Action);
        tabController.SetBadge((int)FriendPanelType.Approve - 1, repository.Action.IsNewOtherRequest > 0);
        return true;
    }

    async Task Search(string id)
    {
        var repository = new FriendSearchRepository(this);
        await repository.ApiFriendSearch(id);
        if (!repository.IsError()) friendView.SetFound(repository.Action.UserFriend);
    }

    async Task Answer(UserFriend friend, FriendAction? action)
    {
        if (action is null) await SendHearts([friend.DisplayUserId!]);
        else if (await FriendConfirmDialog.Ask(friend, action) && await Change(friend, action))
            await DialogManager.Instance.ShowCommonDialog(action.DoneTitle, action.DoneMessage);
    }

    async Task<bool> Change(UserFriend friend, FriendAction action)
    {
        using var cover = LoadingManager.Instance.Cover();
        return !(await action.Send(this, friend.DisplayUserId!)).IsError() && await ShowList();
    }

    async Task SendHearts(string[] ids)
    {
        if (await GiveHearts(ids)) await DialogManager.Instance.ShowCommonDialog(StringDefine.STAMINA_SEND_TITLE, StringDefine.STAMINA_SEND_MESSAGE);
    }

    /// <summary>Whether anybody got one: a friendship may have ended meanwhile.</summary>
    async Task<bool> GiveHearts(string[] ids)
    {
        using var cover = LoadingManager.Instance.Cover();
        var repository = new FriendStaminaSendRepository(this);
        await repository.ApiFriendStaminaSend(ids);
        return !repository.IsError() && await ShowList() && repository.Action.DisplayUserIds is { Length: > 0 };
    }
}
