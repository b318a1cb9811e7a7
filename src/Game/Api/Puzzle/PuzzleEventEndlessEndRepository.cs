using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleEventEndlessEndRepository(INetWork owner) : ApiRepository<PuzzleEventEndlessEndRequest, PuzzleEventEndlessEndResponse>(owner)
{
    public PuzzleEventEndlessEndData? Action => Response?.Action;

    public Task<PuzzleEventEndlessEndResponse?> ApiPuzzleEventEndlessEnd(PuzzleEventEndlessEndRequest result) => Send(result);

    protected override bool IsWhole(PuzzleEventEndlessEndResponse response) => response.Action is not null;
}
