namespace Game;

public sealed class EventTokenListRepository(INetWork owner) : ApiRepository<EventTokenListRequest, EventTokenListResponse, EventTokenListData>(owner)
{
    public Task<EventTokenListResponse?> ApiEventTokenList(int eventId) => Send(new() { EventId = eventId });
}
