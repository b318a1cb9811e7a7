namespace Data;

/// <summary>Two tiles that belong together.</summary>
public readonly record struct PairData(Tile Tile1, Tile Tile2);
