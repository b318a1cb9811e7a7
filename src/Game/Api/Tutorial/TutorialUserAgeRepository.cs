/*
 * Sends year and month of birth as two numbers; no range is checked here.
 */
namespace Game;

public sealed class TutorialUserAgeRepository(INetWork owner) : ApiRepository<TutorialUserAgeRequest, TutorialUserAgeResponse>(owner)
{
    public Task<TutorialUserAgeResponse?> ApiTutorialUserAge(int birthYear, int birthMonth) => Send(new() { BirthYear = birthYear, BirthMonth = birthMonth });
}
