using Apis.Friend;

namespace Networks;

public sealed class FriendDissolveRepository(INetWork owner) : ApiRepository<FriendDissolveRequest, FriendDissolveResponse>(owner)
{
    public Task<FriendDissolveResponse?> ApiFriendDissolve(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
