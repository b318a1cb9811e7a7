/*
 * Announces the start of an endless event puzzle, keyed by event and stage instead of stage alone.
 */
namespace Game;

public sealed class PuzzleEventEndlessStartRepository(INetWork owner)
    : ApiRepository<PuzzleEventEndlessStartRequest, PuzzleEventEndlessStartResponse>(owner)
{
    public Task<PuzzleEventEndlessStartResponse?> ApiPuzzleEventEndlessStart(int eventId, int stageId) =>
        Send(new() { EventId = eventId, StageId = stageId });
}
