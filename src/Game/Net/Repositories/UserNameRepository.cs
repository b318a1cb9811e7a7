using Apis.User;

namespace Networks;

public sealed class UserNameRepository(INetWork owner) : ApiRepository<UserNameRequest, UserNameResponse>(owner)
{
    readonly Subject<ErrorInfo> ngWordEvent = new();

    /// <summary>The name holds a word that is not allowed.</summary>
    public Observable<ErrorInfo> NgWordEvent => ngWordEvent;

    public Task<UserNameResponse?> ApiUserName(string name) => Send(new() { Name = name });

    protected internal override Task<bool> AppError(ErrorInfo errorInfo)
    {
        if (errorInfo.ErrorCode != ErrorCodeDefine.User.RegistrationFailure) return Task.FromResult(false);
        ngWordEvent.OnNext(errorInfo);
        return Task.FromResult(true);
    }
}
