/*
 * Receives several presents with one request, sending orderType along with their ids.
 */
namespace Game;

public sealed class PresentReceiveRepository(INetWork owner)
    : ApiRepository<PresentReceiveRequest, PresentReceiveResponse, PresentReceiveData>(owner)
{
    public Task<PresentReceiveResponse?> ApiPresentReceive(long[] ids, int orderType) => Send(new() { Ids = ids, OrderType = orderType });
}
