namespace Engine;

/// <summary>The debug panel on screen.</summary>
sealed class DebugView : Component
{
    [Wired] Canvas canvas = null!;
    [Wired] Node rows = null!;
    [Wired] Button closeButton = null!;
    [Wired] Template<Text> heading = null!;
    [Wired] Template<DebugLine> action = null!;
    [Wired] Template<DebugLine> value = null!;
    [Wired] Template<DebugLine> text = null!;

    public void Show(IEnumerable<DebugOption> options)
    {
        foreach (var category in options.GroupBy(static option => option.Category))
        {
            heading.Copy(rows).Value = category.Key;
            foreach (var option in category)
                (option.IsAction ? action : option.IsText ? text : value).Copy(rows).Show(option, Refresh);
        }
    }

    public void Refresh()
    {
        foreach (var line in rows.All<DebugLine>()) line.Refresh();
    }

    protected internal override void OnCreate()
    {
        canvas.Node.Layer = Screen.Layers.LastOrDefault();
        canvas.Node.Order = int.MaxValue;
        closeButton.Clicked.Add(Node.Destroy);
    }
}
