namespace Data;

/// <summary>Kinds of tile.</summary>
public enum TileType
{
    None = -1,
    Normal = 0,
    Box = 1,
    /// <summary>A tile of the bird: its pair carries the whole board away.</summary>
    PelloWind = 3,
    /// <summary>A tile that waits in the queue beside the board.</summary>
    Line = 4
}
