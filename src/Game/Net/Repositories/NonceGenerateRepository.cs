using Apis.Nonce;

namespace Networks;

public sealed class NonceGenerateRepository(INetWork owner) : ApiRepository<NonceGenerateRequest, NonceGenerateResponse>(owner)
{
    public NonceGenerateData? Action => Response?.Action;

    protected override bool IsPost => false;

    public Task<NonceGenerateResponse?> ApiNonceGenerate() => Send(new());

    protected override bool IsWhole(NonceGenerateResponse response) => response.Action is { Nonce.Length: > 0 };
}
