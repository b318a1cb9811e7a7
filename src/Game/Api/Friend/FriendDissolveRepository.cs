namespace Game;

public sealed class FriendDissolveRepository(INetWork owner) : ApiRepository<FriendDissolveRequest, FriendDissolveResponse>(owner)
{
    public Task<FriendDissolveResponse?> ApiFriendDissolve(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
