using Apis.User;

namespace Networks;

public sealed class UserHomeRepository(INetWork owner) : ApiRepository<UserHomeRequest, UserHomeResponse>(owner)
{
    public Task<UserHomeResponse?> ApiUserHome() => Send(new());
}
