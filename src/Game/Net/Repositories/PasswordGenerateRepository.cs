namespace Game;

public sealed class PasswordGenerateRepository(INetWork owner)
    : ApiRepository<PasswordGenerateRequest, PasswordGenerateResponse, PasswordGenerateData>(owner)
{
    public Task<PasswordGenerateResponse?> ApiPasswordGenerate() => Send(new());
}
