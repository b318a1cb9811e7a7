namespace Game;

public sealed class FriendApprovalRepository(INetWork owner) : ApiRepository<FriendApprovalRequest, FriendApprovalResponse>(owner)
{
    public Task<FriendApprovalResponse?> ApiFriendApproval(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
