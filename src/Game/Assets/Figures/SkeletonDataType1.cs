namespace Game;

/// <summary>A figure of the restaurant floor.</summary>
public sealed class SkeletonDataType1(int characterId, long skinId) : SkeletonDataBase(SkeletonAddresses.Type1, characterId, skinId);
