/*
 * Fetches the stage list with no filter given by the caller.
 */
namespace Game;

public sealed class StageListRepository(INetWork owner) : ApiRepository<StageListRequest, StageListResponse>(owner)
{
    public Task<StageListResponse?> ApiStageList() => Send(new());
}
