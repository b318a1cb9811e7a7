namespace Game;

public sealed class FriendCancelRepository(INetWork owner) : ApiRepository<FriendCancelRequest, FriendCancelResponse>(owner)
{
    public Task<FriendCancelResponse?> ApiFriendCancel(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
