/*
 * Reports one puzzle item by its id, without naming the stage.
 */
namespace Game;

public sealed class PuzzleGameItemRepository(INetWork owner) : ApiRepository<PuzzleGameItemRequest, PuzzleGameItemResponse>(owner)
{
    public Task<PuzzleGameItemResponse?> ApiPuzzleGameItem(int itemId) => Send(new() { ItemId = itemId });
}
