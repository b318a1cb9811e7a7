namespace Game;

/// <summary>A figure of puzzle, stories and loading screens.</summary>
public sealed class SkeletonDataType2(int characterId, long skinId) : SkeletonDataBase(SkeletonAddresses.Type2, characterId, skinId);
