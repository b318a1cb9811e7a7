namespace Game;

public sealed class FriendListRepository(INetWork owner) : ApiRepository<FriendListRequest, FriendListResponse, FriendListData>(owner)
{
    public Task<FriendListResponse?> ApiFriendList(FriendPanelType type) => Send(new() { Type = (int)type });
}
