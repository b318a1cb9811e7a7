using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleStageEndlessRankingRepository(INetWork owner) : ApiRepository<PuzzleStageEndlessRankingRequest, PuzzleStageEndlessRankingResponse>(owner)
{
    public PuzzleStageEndlessRankingData? Action => Response?.Action;

    public Task<PuzzleStageEndlessRankingResponse?> ApiPuzzleEndlessStageRanking(int stageId) => Send(new() { StageId = stageId });

    protected override bool IsWhole(PuzzleStageEndlessRankingResponse response) => response.Action is not null;
}
