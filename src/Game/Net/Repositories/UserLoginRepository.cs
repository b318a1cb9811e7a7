namespace Game;

public sealed class UserLoginRepository(INetWork owner) : ApiRepository<UserLoginRequest, UserLoginResponse, UserLoginData>(owner)
{
    /// <summary>The server does not know the account.</summary>
    public bool IsUnknownAccount => ApiErrorInfo?.ErrorCode == ErrorCodeDefine.Common.AuthError;

    public Task<UserLoginResponse?> ApiUserLogin(string uuid, string deviceName) =>
        Send(new() { Uuid = uuid, DeviceName = deviceName });

    /// <summary>The general message would lead back to the same refusal for ever.</summary>
    protected internal override Task<bool> AppError(ErrorInfo errorInfo) => Task.FromResult(IsUnknownAccount);
}
