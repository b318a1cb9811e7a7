using Apis.Star;

namespace Networks;

public sealed class StarReceiveRepository(INetWork owner) : ApiRepository<StarReceiveRequest, StarReceiveResponse>(owner)
{
    public StarReceiveData? Action => Response?.Action;

    public Task<StarReceiveResponse?> ApiStarReceive() => Send(new());

    protected override bool IsWhole(StarReceiveResponse response) => response.Action is not null;
}
