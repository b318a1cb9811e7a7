/*
 * Builds the panel's rows: a heading for each category, then a line for each option, copied from
 * the template that fits its kind. Each line gets Refresh as its callback, so a change in one
 * makes all read their values again. Show only adds rows; for other objects DebugPanel destroys
 * the view and opens a new one.
 */
namespace Engine;

/// <summary>The debug panel on screen.</summary>
sealed class DebugView : Component
{
    const int LettersInRow = 24, LettersOfEdges = 2;

    [Wired] Canvas canvas = null!;
    [Wired] Node rows = null!;
    [Wired] Button closeButton = null!;
    [Wired] Template<Text> heading = null!;
    [Wired] Template<Node> actions = null!;
    [Wired] Template<DebugLine> action = null!;
    [Wired] Template<DebugLine> toggle = null!;
    [Wired] Template<DebugLine> value = null!;
    [Wired] Template<DebugLine> text = null!;

    public void Show(IEnumerable<DebugOption> options)
    {
        foreach (var category in options.GroupBy(static option => option.Category))
        {
            heading.Copy(rows).Value = category.Key;
            foreach (var option in category) TemplateOf(option).Copy(option.IsAction ? FindRoom(option.Caption) : rows).Show(option, Refresh);
        }
    }

    public void Refresh()
    {
        foreach (var line in rows.All<DebugLine>()) line.Refresh();
    }

    protected internal override void OnCreate()
    {
        canvas.Node.Layer = Screen.Layers.LastOrDefault();
        // Greater than the order SystemSheet takes on the same layer.
        canvas.Node.Order = int.MaxValue;
        closeButton.Clicked.Add(Node.Destroy);
    }

    /// <summary>
    /// Switches and texts must be writable, so a read-only bool or string falls through to the
    /// value row, where DebugLine hides both step buttons.
    /// </summary>
    Template<DebugLine> TemplateOf(DebugOption option) =>
        option.IsAction ? action
        : option.IsSwitch ? toggle
        : option.IsText ? text
        : value;

    /// <summary>Buttons with short captions stand side by side.</summary>
    Node FindRoom(string caption)
    {
        // Show copies the heading first, so there is a last child.
        if (rows.Children[^1] is { Name: "actions" } last)
        {
            var longest = last.Children.Max(static button => button.Find<Text>("caption")!.Value.Length);
            // Reckons each button as wide as the longest: three captions of 6 letters take (6 + 2)
            // * 3 = 24 and fit, a fourth would need 32 and begins a new row.
            if ((Math.Max(longest, caption.Length) + LettersOfEdges) * (last.Children.Count + 1) <= LettersInRow) return last;
        }
        return actions.Copy(rows);
    }
}
