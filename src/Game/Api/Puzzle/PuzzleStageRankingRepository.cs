using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleStageRankingRepository(INetWork owner)
    : ApiRepository<PuzzleStageRankingRequest, PuzzleStageRankingResponse, PuzzleStageRankingData>(owner)
{
    public Task<PuzzleStageRankingResponse?> ApiPuzzleStageRanking(int stageId) => Send(new() { StageId = stageId });
}
