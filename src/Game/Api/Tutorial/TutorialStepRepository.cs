/*
 * Reports the tutorial step as a number and returns the typed reply.
 */
namespace Game;

public sealed class TutorialStepRepository(INetWork owner)
    : ApiRepository<TutorialStepRequest, TutorialStepResponse, TutorialStepData>(owner)
{
    public Task<TutorialStepResponse?> ApiTutorialStep(int step) => Send(new() { Step = step });
}
