using Apis.Puzzle;

namespace Networks;

public sealed class PuzzleGameItemRepository(INetWork owner) : ApiRepository<PuzzleGameItemRequest, PuzzleGameItemResponse>(owner)
{
    public Task<PuzzleGameItemResponse?> ApiPuzzleGameItem(int itemId) => Send(new() { ItemId = itemId });
}
