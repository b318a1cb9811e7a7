namespace Game;

/// <summary>What a piece of furniture is called.</summary>
public sealed record FurnitureInfo(string Name);
