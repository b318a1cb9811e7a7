/*
 * Reports the tutorial puzzle's result from a request the caller has filled; nothing is changed on
 * the way.
 */
namespace Game;

public sealed class TutorialPuzzleGameEndRepository(INetWork owner)
    : ApiRepository<TutorialPuzzleGameEndRequest, TutorialPuzzleGameEndResponse, TutorialPuzzleGameEndData>(owner)
{
    public Task<TutorialPuzzleGameEndResponse?> ApiTutorialPuzzleGameEnd(TutorialPuzzleGameEndRequest result) => Send(result);
}
