namespace Game;

public sealed class InheritingCodeGenerateRepository(INetWork owner)
    : ApiRepository<InheritingCodeGenerateRequest, InheritingCodeGenerateResponse>(owner)
{
    public Task ApiInheritingCodeGenerate() => Send(new());
}
