namespace Game;

public sealed class NonceGenerateRepository(INetWork owner)
    : ApiRepository<NonceGenerateRequest, NonceGenerateResponse, NonceGenerateData>(owner)
{
    public Task<NonceGenerateResponse?> ApiNonceGenerate() => Send(new());
}
