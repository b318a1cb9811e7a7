/*
 * Looks up a friend by display user id and hands back the typed reply, possibly null.
 */
namespace Game;

public sealed class FriendSearchRepository(INetWork owner) : ApiRepository<FriendSearchRequest, FriendSearchResponse, FriendSearchData>(owner)
{
    public Task<FriendSearchResponse?> ApiFriendSearch(string displayUserId) => Send(new() { DisplayUserId = displayUserId });
}
