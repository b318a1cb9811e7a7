/*
 * Reports an endless puzzle's result; the caller fills the request, which goes out unchanged.
 */
namespace Game;

public sealed class PuzzleEndlessEndRepository(INetWork owner) : ApiRepository<PuzzleEndlessEndRequest, PuzzleEndlessEndResponse>(owner)
{
    public Task<PuzzleEndlessEndResponse?> ApiPuzzleEndlessEnd(PuzzleEndlessEndRequest result) => Send(result);
}
