namespace Data;

public sealed partial class PuzzleModelAnimationMasterTable
{
    /// <summary>The character that stands in for those without a row.</summary>
    public const int DEFAULT_ID = 1;

    public PuzzleModelAnimationMaster FindOrDefaultByCharacterId(int characterId) =>
        TryFind(characterId, out var row) ? row : Find(DEFAULT_ID);
}
