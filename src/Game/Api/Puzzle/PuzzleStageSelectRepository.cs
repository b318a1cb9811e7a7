using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleStageSelectRepository(INetWork owner) : ApiRepository<PuzzleStageSelectRequest, PuzzleStageSelectResponse>(owner)
{
    public PuzzleStageSelectData? Action => Response?.Action;

    public Task<PuzzleStageSelectResponse?> ApiPuzzleStageSelect(int countryId) => Send(new() { CountryId = countryId });

    protected override bool IsWhole(PuzzleStageSelectResponse response) => response.Action is not null;
}
