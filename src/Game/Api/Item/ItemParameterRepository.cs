/*
 * Sends an empty item parameter request; the caller only learns when it ends.
 */
namespace Game;

public sealed class ItemParameterRepository(INetWork owner) : ApiRepository<ItemParameterRequest, ItemParameterResponse>(owner)
{
    public Task ApiItemParameter() => Send(new());
}
