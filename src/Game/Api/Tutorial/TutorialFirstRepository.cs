using Apis.Tutorial;

namespace Networks;

public sealed class TutorialFirstRepository(INetWork owner)
    : ApiRepository<TutorialFirstRequest, TutorialFirstResponse, TutorialFirstData>(owner)
{
    public Task<TutorialFirstResponse?> ApiTutorialFirst() => Send(new());
}
