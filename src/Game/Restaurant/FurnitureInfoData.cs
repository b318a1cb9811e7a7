namespace Game;

/// <summary>A file of furniture names.</summary>
public sealed record FurnitureInfoData(IReadOnlyList<FurnitureInfo> FurnitureInfo);
