/*
 * Posts one stamina request for a whole array of display user ids, not one per friend.
 */
namespace Game;

public sealed class FriendStaminaSendRepository(INetWork owner)
    : ApiRepository<FriendStaminaSendRequest, FriendStaminaSendResponse, FriendStaminaSendData>(owner)
{
    public Task<FriendStaminaSendResponse?> ApiFriendStaminaSend(string[] displayUserIds) => Send(new() { DisplayUserIds = displayUserIds });
}
