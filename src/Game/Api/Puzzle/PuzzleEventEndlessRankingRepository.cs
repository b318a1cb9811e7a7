using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleEventEndlessRankingRepository(INetWork owner) : ApiRepository<PuzzleEventEndlessRankingRequest, PuzzleEventEndlessRankingResponse>(owner)
{
    public PuzzleEventEndlessRankingData? Action => Response?.Action;

    public Task<PuzzleEventEndlessRankingResponse?> ApiPuzzleEventEndlessStageRanking(int eventId, int stageId) =>
        Send(new() { EventId = eventId, StageId = stageId });

    protected override bool IsWhole(PuzzleEventEndlessRankingResponse response) => response.Action is not null;
}
