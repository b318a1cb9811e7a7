/*
 * Fetches the story list with no arguments; the reply may be null.
 */
namespace Game;

public sealed class StoryListRepository(INetWork owner) : ApiRepository<StoryListRequest, StoryListResponse, StoryListData>(owner)
{
    public Task<StoryListResponse?> ApiStoryList() => Send(new());
}
