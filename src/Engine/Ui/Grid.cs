namespace Engine;

/// <summary>Places its children in rows from the top left.</summary>
public sealed class Grid : Image, IArranger
{
    /// <summary>0: as many as fit.</summary>
    [Setting] public int Columns { get; set { field = value; Node?.ChangeLayout(); } }

    /// <summary>The size of all children; 0: that of the first.</summary>
    [Setting] public Vector2 Cell { get; set { field = value; Node?.ChangeLayout(); } }
    [Setting] public Vector2 Spacing { get; set { field = value; Node?.ChangeLayout(); } }
    [Setting] public Edges Padding { get; set { field = value; Node?.ChangeLayout(); } }

    void IArranger.Arrange()
    {
        var (size, pivot, cell) = (Node.Size, Node.Pivot, CellSize());
        int columns = CountColumns(size.X, cell), index = 0;
        foreach (var child in new ShownChildren(Node))
        {
            Stack.Put(child, cell,
                Padding.Left + index % columns * (cell.X + Spacing.X),
                Padding.Top + index / columns * (cell.Y + Spacing.Y), size, pivot);
            index++;
        }
    }

    internal override Vector2? Measure(float? width, float? height)
    {
        var count = 0;
        foreach (var _ in new ShownChildren(Node)) count++;
        var cell = CellSize();
        int columns = CountColumns(width, cell), rows = (count + columns - 1) / columns;
        return new(
            width ?? columns * (cell.X + Spacing.X) - Spacing.X + Padding.Left + Padding.Right,
            height ?? Math.Max(0, rows * (cell.Y + Spacing.Y) - Spacing.Y) + Padding.Top + Padding.Bottom);
    }

    int CountColumns(float? width, Vector2 cell) =>
        Columns > 0 ? Columns
        : width is null || cell.X + Spacing.X <= 0 ? 1
        : Math.Max(1, (int)((width.Value - Padding.Left - Padding.Right + Spacing.X + 0.01f) / (cell.X + Spacing.X)));

    Vector2 CellSize()
    {
        if (Cell != default) return Cell;
        foreach (var child in new ShownChildren(Node))
        {
            var (width, height) = Layout.SizeOf(child);
            return new(width ?? 0, height ?? 0);
        }
        return default;
    }
}
