using Apis.Star;

namespace Networks;

public sealed class StarListRepository(INetWork owner) : ApiRepository<StarListRequest, StarListResponse>(owner)
{
    public StarListData? Action => Response?.Action;

    public Task<StarListResponse?> ApiStarList() => Send(new());

    protected override bool IsWhole(StarListResponse response) => response.Action is not null;
}
