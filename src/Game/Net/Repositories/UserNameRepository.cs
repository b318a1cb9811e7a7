using Apis.User;

namespace Networks;

public sealed class UserNameRepository(INetWork owner) : ApiRepository<UserNameRequest, UserNameResponse>(owner)
{
    /// <summary>The name holds a word that is not allowed. Whoever has asked for the name tells so.</summary>
    public bool IsRefusedWord => ApiErrorInfo?.ErrorCode == ErrorCodeDefine.User.RegistrationFailure;

    public Task<UserNameResponse?> ApiUserName(string name) => Send(new() { Name = name });

    protected internal override Task<bool> AppError(ErrorInfo errorInfo) => Task.FromResult(IsRefusedWord);
}
