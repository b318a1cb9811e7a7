using Apis.User;

namespace Networks;

public sealed class UserOtherParameterRepository(INetWork owner) : ApiRepository<UserOtherParameterRequest, UserOtherParameterResponse>(owner)
{
    public Task<UserOtherParameterResponse?> ApiUserOtherParameter() => Send(new());
}
