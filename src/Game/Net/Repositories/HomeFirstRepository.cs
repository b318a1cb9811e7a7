namespace Game;

public sealed class HomeFirstRepository(INetWork owner) : ApiRepository<HomeFirstRequest, HomeFirstResponse, HomeFirstData>(owner)
{
    public Task<HomeFirstResponse?> ApiHomeFirst() => Send(new());
}
