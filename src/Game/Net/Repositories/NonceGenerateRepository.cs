namespace Game;

public sealed class NonceGenerateRepository(INetWork owner)
    : ApiRepository<NonceGenerateRequest, NonceGenerateResponse, NonceGenerateData>(owner)
{
    protected override bool IsPost => false;

    public Task<NonceGenerateResponse?> ApiNonceGenerate() => Send(new());

    protected override bool IsWhole(NonceGenerateResponse response) => response.Action is { Nonce.Length: > 0 };
}
