/*
 * Remembers one chosen node between key presses and draws a ring round it. Tab gathers the
 * candidates of the canvases afresh and steps through them; Enter and Space click the chosen one
 * through the pointer dispatch. Reachability is tested again at each use, since the node may have
 * been hidden after it was chosen.
 */
namespace Engine;

/// <summary>Lets a player walk over buttons and fields with Tab and press them with Enter or the space bar.</summary>
sealed class KeyboardFocus(PointerDispatch pointers)
{
    static readonly Color RingColor = Color.Parse("#5FB4EC");

    readonly List<Node> reachable = [];
    Node? chosen;

    public void Press(string key)
    {
        if (key is "Tab" or "Shift+Tab") Move(key == "Tab" ? 1 : -1);
        else if (key is "Enter" or "Space" && IsReachable(chosen)) pointers.Click(chosen!);
    }

    /// <summary>The pointer takes over.</summary>
    public void Clear() => chosen = null;

    public void Draw(Painter painter)
    {
        const float Gap = 5, Width = 5;
        if (!IsReachable(chosen)) return;
        painter.Place(chosen!.ToScreen);
        var area = Painter.AreaOf(chosen);
        area.Inflate(Gap, Gap);
        painter.Ring(area, RingColor, Width, Math.Min(area.Height / 2, 44));
    }

    void Move(int step)
    {
        reachable.Clear();
        foreach (var entry in Renderer.Order.Entries)
            if (entry.Drawable is Canvas) Collect(entry.Node);
        if (reachable.Count == 0) return;
        var index = chosen is null ? -1 : reachable.IndexOf(chosen);
        // Wraps both ways: of 3 nodes, forward from 2 gives (2 + 1 + 3) % 3 = 0. A choice that is
        // null or no longer listed has index -1: forward starts at 0, backward at the last.
        chosen = reachable[index < 0 && step < 0 ? ^1 : (index + step + reachable.Count) % reachable.Count];
    }

    void Collect(Node node)
    {
        if (!node.IsShown) return;
        if (node.Get<Button>() is not null || node.Get<TextField>() is not null || node.Get<DropDown>() is not null)
            if (IsReachable(node)) reachable.Add(node);
        foreach (var child in node.Children) Collect(child);
    }

    /// <summary>What a finger could not tap, keys cannot press.</summary>
    bool IsReachable(Node? node) => node is { IsShown: true } && pointers.CanTap(node);
}
