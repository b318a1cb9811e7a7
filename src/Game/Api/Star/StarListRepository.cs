/*
 * Fetches the star list with an empty request and returns the reply.
 */
namespace Game;

public sealed class StarListRepository(INetWork owner) : ApiRepository<StarListRequest, StarListResponse, StarListData>(owner)
{
    public Task<StarListResponse?> ApiStarList() => Send(new());
}
