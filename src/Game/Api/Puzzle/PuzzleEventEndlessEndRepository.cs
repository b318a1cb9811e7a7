/*
 * Reports the result of an endless event puzzle from a request the caller has already filled.
 */
namespace Game;

public sealed class PuzzleEventEndlessEndRepository(INetWork owner)
    : ApiRepository<PuzzleEventEndlessEndRequest, PuzzleEventEndlessEndResponse, PuzzleEventEndlessEndData>(owner)
{
    public Task<PuzzleEventEndlessEndResponse?> ApiPuzzleEventEndlessEnd(PuzzleEventEndlessEndRequest result) => Send(result);
}
