namespace Game;

public sealed class HomeFirstRepository(INetWork owner) : ApiRepository<HomeFirstRequest, HomeFirstResponse, HomeFirstData>(owner)
{
    protected override bool ReplacesUserData => true;

    public Task<HomeFirstResponse?> ApiHomeFirst() => Send(new());
}
