using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleStageRankingRepository(INetWork owner) : ApiRepository<PuzzleStageRankingRequest, PuzzleStageRankingResponse>(owner)
{
    public PuzzleStageRankingData? Action => Response?.Action;

    public Task<PuzzleStageRankingResponse?> ApiPuzzleStageRanking(int stageId) => Send(new() { StageId = stageId });

    protected override bool IsWhole(PuzzleStageRankingResponse response) => response.Action is not null;
}
