/*
 * Reports a finished puzzle; the caller builds the whole request and gets the typed reply.
 */
namespace Game;

public sealed class PuzzleGameEndRepository(INetWork owner)
    : ApiRepository<PuzzleGameEndRequest, PuzzleGameEndResponse, PuzzleGameEndData>(owner)
{
    public Task<PuzzleGameEndResponse?> ApiPuzzleGameEnd(PuzzleGameEndRequest result) => Send(result);
}
