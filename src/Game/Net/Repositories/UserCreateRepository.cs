namespace Game;

/// <param name="isRepeated">A refused nonce is no matter for the player: a new one follows.</param>
public sealed class UserCreateRepository(INetWork owner, bool isRepeated) : ApiRepository<UserCreateRequest, UserCreateResponse, UserCreateData>(owner)
{
    /// <summary>The server refuses the nonce, and would for ever; one that never arrived is still good.</summary>
    public bool IsNonceRefused => ApiErrorInfo is { ErrorCode: >= ErrorCodeDefine.Common.RequestError and <= ErrorCodeDefine.Common.LackError };

    public Task<UserCreateResponse?> ApiUserCreate(string nonce, string signature, int platformType, string deviceName) =>
        Send(new() { Nonce = nonce, Signature = signature, PlatformType = platformType, DeviceName = deviceName });

    protected internal override Task<bool> AppError(ErrorInfo errorInfo) => Task.FromResult(isRepeated && IsNonceRefused);
}
