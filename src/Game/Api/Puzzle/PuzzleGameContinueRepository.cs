/*
 * Asks to continue a puzzle of a country's stage, with type passed on as a plain number.
 */
namespace Game;

public sealed class PuzzleGameContinueRepository(INetWork owner)
    : ApiRepository<PuzzleGameContinueRequest, PuzzleGameContinueResponse>(owner)
{
    public Task<PuzzleGameContinueResponse?> ApiPuzzleGameContinue(int countryId, int stageId, int type) =>
        Send(new() { CountryId = countryId, StageId = stageId, Type = type });
}
