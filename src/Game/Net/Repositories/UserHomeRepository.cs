namespace Game;

public sealed class UserHomeRepository(INetWork owner) : ApiRepository<UserHomeRequest, UserHomeResponse>(owner)
{
    public Task<UserHomeResponse?> ApiUserHome() => Send(new());
}
