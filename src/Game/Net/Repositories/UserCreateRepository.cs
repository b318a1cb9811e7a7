using Apis.User;

namespace Networks;

public sealed class UserCreateRepository(INetWork owner) : ApiRepository<UserCreateRequest, UserCreateResponse, UserCreateData>(owner)
{
    public Task<UserCreateResponse?> ApiUserCreate(string nonce, string signature, int platformType, string deviceName) =>
        Send(new() { Nonce = nonce, Signature = signature, PlatformType = platformType, DeviceName = deviceName });

    protected override bool IsWhole(UserCreateResponse response) => response.Action is { Uuid.Length: > 0 };
}
