/*
 * Fetches one page of presents in the order that orderType asks for.
 */
namespace Game;

public sealed class PresentListRepository(INetWork owner) : ApiRepository<PresentListRequest, PresentListResponse, PresentListData>(owner)
{
    public Task<PresentListResponse?> ApiPresentList(int page, int orderType) => Send(new() { Page = page, OrderType = orderType });
}
