namespace Game;

public sealed class AccountSignInRepository(INetWork owner) : ApiRepository<AccountSignInRequest, AccountSignInResponse, AccountSignInData>(owner)
{
    const int PlatformType = 1;

    /// <summary>Id and password do not belong together. Whoever has asked for them tells so.</summary>
    public bool IsWrongPassword => ApiErrorInfo?.ErrorCode == ErrorCodeDefine.Common.RequestError;

    public Task<AccountSignInResponse?> ApiAccountSignIn(string displayUserId, string password) =>
        Send(new() { DisplayUserId = displayUserId, Password = password, PlatformType = PlatformType });

    protected internal override Task<bool> AppError(ErrorInfo errorInfo) => Task.FromResult(IsWrongPassword);
}
