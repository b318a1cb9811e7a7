/*
 * Announces the start of an endless puzzle, which needs only the stage id.
 */
namespace Game;

public sealed class PuzzleEndlessStartRepository(INetWork owner)
    : ApiRepository<PuzzleEndlessStartRequest, PuzzleEndlessStartResponse>(owner)
{
    public Task<PuzzleEndlessStartResponse?> ApiPuzzleEndlessStart(int stageId) => Send(new() { StageId = stageId });
}
