/*
 * Asks to receive star rewards without the caller naming any of them.
 */
namespace Game;

public sealed class StarReceiveRepository(INetWork owner) : ApiRepository<StarReceiveRequest, StarReceiveResponse, StarReceiveData>(owner)
{
    public Task<StarReceiveResponse?> ApiStarReceive() => Send(new());
}
