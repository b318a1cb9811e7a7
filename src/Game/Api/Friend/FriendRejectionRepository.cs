namespace Game;

public sealed class FriendRejectionRepository(INetWork owner) : ApiRepository<FriendRejectionRequest, FriendRejectionResponse>(owner)
{
    public Task<FriendRejectionResponse?> ApiFriendRejection(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
