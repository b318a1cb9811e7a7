namespace Game;

public sealed class CostumeChangeRepository(INetWork owner) : ApiRepository<CostumeChangeRequest, CostumeChangeResponse>(owner)
{
    /// <summary>Sets what a person wears in one country, all roles at once.</summary>
    public Task<CostumeChangeResponse?> ApiCostumeChange(CostumeChangeRequest request) => Send(request);
}
