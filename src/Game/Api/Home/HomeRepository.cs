using Apis.Home;

namespace Networks;

public sealed class HomeRepository(INetWork owner) : ApiRepository<HomeRequest, HomeResponse>(owner)
{
    public HomeData? Action => Response?.Action;

    public Task<HomeResponse?> ApiHome(int isLoginBonus) => Send(new() { IsLoginBonus = isLoginBonus });

    protected override bool IsWhole(HomeResponse response) => response.Action is not null;
}
