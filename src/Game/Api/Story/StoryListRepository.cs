using Apis.Story;

namespace Networks;

public sealed class StoryListRepository(INetWork owner) : ApiRepository<StoryListRequest, StoryListResponse>(owner)
{
    public StoryListData? Action => Response?.Action;

    public Task<StoryListResponse?> ApiStoryList() => Send(new());

    protected override bool IsWhole(StoryListResponse response) => response.Action is not null;
}
