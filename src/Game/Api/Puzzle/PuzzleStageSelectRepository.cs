/*
 * Fetches the data for choosing a stage within the one country given.
 */
namespace Game;

public sealed class PuzzleStageSelectRepository(INetWork owner)
    : ApiRepository<PuzzleStageSelectRequest, PuzzleStageSelectResponse, PuzzleStageSelectData>(owner)
{
    public Task<PuzzleStageSelectResponse?> ApiPuzzleStageSelect(int countryId) => Send(new() { CountryId = countryId });
}
