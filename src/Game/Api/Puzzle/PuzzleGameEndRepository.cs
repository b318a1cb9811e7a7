using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleGameEndRepository(INetWork owner) : ApiRepository<PuzzleGameEndRequest, PuzzleGameEndResponse>(owner)
{
    public PuzzleGameEndData? Action => Response?.Action;

    public Task<PuzzleGameEndResponse?> ApiPuzzleGameEnd(PuzzleGameEndRequest result) => Send(result);

    protected override bool IsWhole(PuzzleGameEndResponse response) => response.Action is not null;
}
