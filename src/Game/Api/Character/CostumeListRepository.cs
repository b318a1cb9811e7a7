namespace Game;

public sealed class CostumeListRepository(INetWork owner) : ApiRepository<CostumeListRequest, CostumeListResponse, CostumeListData>(owner)
{
    public Task<CostumeListResponse?> ApiCostumeList() => Send(new());
}
