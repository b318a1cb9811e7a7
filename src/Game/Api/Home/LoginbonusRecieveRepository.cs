/*
 * Sends a parameterless login bonus request; callers can await it but get no typed reply.
 */
namespace Game;

public sealed class LoginbonusRecieveRepository(INetWork owner) : ApiRepository<LoginbonusRecieveRequest, LoginbonusRecieveResponse>(owner)
{
    public Task ApiLoginbonusRecieve() => Send(new());
}
