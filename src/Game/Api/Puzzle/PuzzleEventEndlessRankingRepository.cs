/*
 * Fetches the ranking of an endless event stage, for which the event id is needed beside the stage
 * id.
 */
namespace Game;

public sealed class PuzzleEventEndlessRankingRepository(INetWork owner)
    : ApiRepository<PuzzleEventEndlessRankingRequest, PuzzleEventEndlessRankingResponse, PuzzleEventEndlessRankingData>(owner)
{
    public Task<PuzzleEventEndlessRankingResponse?> ApiPuzzleEventEndlessStageRanking(int eventId, int stageId) =>
        Send(new() { EventId = eventId, StageId = stageId });
}
