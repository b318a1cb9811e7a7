namespace Game;

public sealed class UserOtherParameterRepository(INetWork owner) : ApiRepository<UserOtherParameterRequest, UserOtherParameterResponse>(owner)
{
    public Task<UserOtherParameterResponse?> ApiUserOtherParameter() => Send(new());
}
