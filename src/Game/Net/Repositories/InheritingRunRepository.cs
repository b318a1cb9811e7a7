namespace Game;

public sealed class InheritingRunRepository(INetWork owner) : ApiRepository<InheritingRunRequest, InheritingRunResponse>(owner)
{
    public Task ApiInheritingRun() => Send(new());
}
