/*
 * Sends the first tutorial request, empty of arguments, and returns the typed reply.
 */
namespace Game;

public sealed class TutorialFirstRepository(INetWork owner)
    : ApiRepository<TutorialFirstRequest, TutorialFirstResponse, TutorialFirstData>(owner)
{
    public Task<TutorialFirstResponse?> ApiTutorialFirst() => Send(new());
}
