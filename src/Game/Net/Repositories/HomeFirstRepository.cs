using Apis.Home;

namespace Networks;

public sealed class HomeFirstRepository(INetWork owner) : ApiRepository<HomeFirstRequest, HomeFirstResponse>(owner)
{
    public HomeFirstData? Action => Response?.Action;

    protected override bool ReplacesUserData => true;

    public Task<HomeFirstResponse?> ApiHomeFirst() => Send(new());
}
