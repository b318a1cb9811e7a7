using Apis.Item;

namespace Networks;

public sealed class ItemParameterRepository(INetWork owner) : ApiRepository<ItemParameterRequest, ItemParameterResponse>(owner)
{
    public Task ApiItemParameter() => Send(new());
}
