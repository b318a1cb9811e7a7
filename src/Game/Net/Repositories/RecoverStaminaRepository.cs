namespace Game;

public sealed class RecoverStaminaRepository(INetWork owner) : ApiRepository<RecoverStaminaRequest, RecoverStaminaResponse>(owner)
{
    public Task<RecoverStaminaResponse?> ApiRecoverStamina(RecoverType type) => Send(new() { Type = (int)type });
}
