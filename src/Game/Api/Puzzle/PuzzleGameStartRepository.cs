/*
 * Announces the start of a puzzle, keyed by country and stage together.
 */
namespace Game;

public sealed class PuzzleGameStartRepository(INetWork owner) : ApiRepository<PuzzleGameStartRequest, PuzzleGameStartResponse>(owner)
{
    public Task<PuzzleGameStartResponse?> ApiPuzzleGameStart(int countryId, int stageId) =>
        Send(new() { CountryId = countryId, StageId = stageId });
}
