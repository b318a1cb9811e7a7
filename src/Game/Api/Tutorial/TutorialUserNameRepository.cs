/*
 * Sends the name chosen in the tutorial, building on NameRepository instead of ApiRepository
 * directly.
 */
namespace Game;

public sealed class TutorialUserNameRepository(INetWork owner) : NameRepository<TutorialUserNameRequest, TutorialUserNameResponse>(owner)
{
    public Task<TutorialUserNameResponse?> ApiTutorialUserName(string name) => Send(new() { Name = name });
}
