/*
 * Fetches the endless ranking of a stage by stage id alone, with no event involved.
 */
namespace Game;

public sealed class PuzzleStageEndlessRankingRepository(INetWork owner)
    : ApiRepository<PuzzleStageEndlessRankingRequest, PuzzleStageEndlessRankingResponse, PuzzleStageEndlessRankingData>(owner)
{
    public Task<PuzzleStageEndlessRankingResponse?> ApiPuzzleEndlessStageRanking(int stageId) => Send(new() { StageId = stageId });
}
