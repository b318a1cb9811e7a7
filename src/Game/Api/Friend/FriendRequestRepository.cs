namespace Game;

public sealed class FriendRequestRepository(INetWork owner) : ApiRepository<FriendRequestRequest, FriendRequestResponse>(owner)
{
    public Task<FriendRequestResponse?> ApiFriendRequest(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
