namespace Game;

/// <summary>Whose figure is shown, in which costume and as which model.</summary>
public sealed record SkeletonChoice(int CharacterId, long SkinId, SkeletonDataType Type);
