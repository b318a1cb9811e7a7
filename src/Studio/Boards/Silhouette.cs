namespace Studio.Boards;

/// <summary>The outline of a board: 16 characters wide and 12 high, the right half a mirror of the left.</summary>
public sealed record Silhouette(string[] Rows) : IShape
{
    const int HalfWidth = 8;

    string IShape.Key => string.Concat(Rows);

    internal static Silhouette? Read(Drawing drawing) =>
        drawing.Rows.All(row => row.Length == HalfWidth && row.Trim('#', '.') == "") ? new(drawing.Rows) : null;

    public FieldInfo? Lay(int slots, int seed, bool wholeTiles) => LayoutMaker.Make(this, slots, seed, wholeTiles);

    /// <summary>Whether a cell of the board lies inside, when the shape is drawn at this size about the middle.</summary>
    public bool Covers(float x, float y, float scale)
    {
        const float middleX = 8, middleY = 12;
        var left = HalfWidth - Math.Abs(x + 0.5f - middleX) / scale;
        var down = ((y + 0.5f - middleY) / scale + middleY) / 2;
        int column = (int)MathF.Floor(left), row = Drawing.Height - 1 - (int)MathF.Floor(down);
        return column >= 0 && row is >= 0 and < Drawing.Height && Rows[row][Math.Min(column, HalfWidth - 1)] == '#';
    }
}
