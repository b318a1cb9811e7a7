namespace Data;

/// <summary>Fixed measures of the board.</summary>
public static class PuzzleConst
{
    /// <summary>Seconds left under which the clock counts as short.</summary>
    public const int LESSTIME = 10;

    /// <summary>A tile covers two cells across and four up.</summary>
    public const int TILEWIDTH = 2;
    public const int TILEHEIGHT = 4;

    public const float TILE_ADJUST_X = 2.7f;
    public const float TILE_ADJUST_Y = 2.8f;
    public const int TILE_Z_MAX = 3;

    /// <summary>So many tiles of the queue are seen; the others are only counted.</summary>
    public const int LINE_GIMMICK_TILE_MAX = 4;

    /// <summary>The food that the bird's tiles show.</summary>
    public const int PELLOWIND_TILE_ID = 10000101;
}
