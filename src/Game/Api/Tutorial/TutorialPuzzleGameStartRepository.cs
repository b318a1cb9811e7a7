/*
 * Announces the start of the tutorial puzzle, keyed by country and stage like an ordinary one.
 */
namespace Game;

public sealed class TutorialPuzzleGameStartRepository(INetWork owner)
    : ApiRepository<TutorialPuzzleGameStartRequest, TutorialPuzzleGameStartResponse>(owner)
{
    public Task<TutorialPuzzleGameStartResponse?> ApiTutorialPuzzleGameStart(int countryId, int stageId) => Send(new() { CountryId = countryId, StageId = stageId });
}
