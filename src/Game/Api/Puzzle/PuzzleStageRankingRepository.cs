/*
 * Fetches the ranking of an ordinary stage, for which no country id is sent.
 */
namespace Game;

public sealed class PuzzleStageRankingRepository(INetWork owner)
    : ApiRepository<PuzzleStageRankingRequest, PuzzleStageRankingResponse, PuzzleStageRankingData>(owner)
{
    public Task<PuzzleStageRankingResponse?> ApiPuzzleStageRanking(int stageId) => Send(new() { StageId = stageId });
}
