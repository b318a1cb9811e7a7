namespace Engine;

/// <summary>Gives nodes their sizes and places by their <see cref="Node.Rule"/>.</summary>
sealed class Layout
{
    /// <summary>Lays out all changed branches below a node; hidden ones too as long as the node itself is not shown.</summary>
    public void Run(Node node)
    {
        var top = node;
        for (var above = node; above is not null; above = above.Parent)
            if (above.LayoutChanged) top = above;
        Run(top, hiddenToo: !node.IsShown);
    }

    /// <summary>The size of a node whose parent leaves it free: as given, as code has set it, or its own. Null where it fills its parent.</summary>
    public static (float? Width, float? Height) SizeOf(Node node, float? width = null, float? height = null)
    {
        var (rule, size, laid) = (node.Rule, node.Size, node.LaidSize);
        width ??= rule.Width + (size.X - laid.X) ?? (size.X != laid.X ? size.X : null);
        height ??= rule.Height + (size.Y - laid.Y) ?? (size.Y != laid.Y ? size.Y : null);
        if (width is not null && height is not null) return (width, height);
        return node.Get<IMeasured>()?.Measure(width, height) is { } own ? (width ?? own.X, height ?? own.Y) : (width, height);
    }

    /// <summary>Gives a node the size and place that its rule says.</summary>
    public static void Hang(Node node, Node parent)
    {
        if (!parent.InCanvas && node.InCanvas) Hang(node, new(Screen.Width, Screen.Height), new(0.5f), isFree: false);
        else Hang(node, parent.Size, parent.Pivot, isFree: !parent.InCanvas);
    }

    static void Run(Node node, bool hiddenToo)
    {
        if (node.LayoutChanged)
        {
            node.LayoutChanged = false;
            if (node.Get<IArranger>() is { } arranger) arranger.Arrange();
            else Arrange(node);
        }
        node.LayoutChangedBelow = false;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            if ((children[i].LayoutChanged || children[i].LayoutChangedBelow) && (hiddenToo || children[i].Visible))
                Run(children[i], hiddenToo);
    }

    static void Arrange(Node parent)
    {
        var children = parent.Children;
        for (var i = 0; i < children.Count; i++)
            Hang(children[i], parent);
    }

    /// <param name="isFree">Outside canvases nothing hangs on edges: the pivot stands at x and y.</param>
    static void Hang(Node node, Vector2 room, Vector2 parentPivot, bool isFree)
    {
        var rule = node.Rule;
        var (size, laid) = (node.Size, node.LaidSize);
        float? width = Stretched(rule.Left, rule.Right, rule.Width, room.X), height = Stretched(rule.Top, rule.Bottom, rule.Height, room.Y);
        var offset = size - laid;
        var (ownWidth, ownHeight) = SizeOf(node, width + offset.X, height + offset.Y);
        var newWidth = ownWidth ?? room.X - (rule.Left ?? 0) - (rule.Right ?? 0);
        var newHeight = ownHeight ?? room.Y - (rule.Top ?? 0) - (rule.Bottom ?? 0);
        // What code has added to a size is no part of the rule: a node resized by code grows about its pivot.
        var ruledSize = new Vector2(
            width ?? rule.Width ?? (offset.X != 0 ? laid.X : newWidth),
            height ?? rule.Height ?? (offset.Y != 0 ? laid.Y : newHeight));

        var place = isFree ? new Vector2(rule.X, rule.Y)
            : ReferenceEquals(rule, LayoutRule.None) ? Vector2.Zero
            : new Vector2(
                Low(rule.Left, rule.Right, room.X, ruledSize.X) + rule.X,
                Low(rule.Bottom, rule.Top, room.Y, ruledSize.Y) + rule.Y) + ruledSize * node.Pivot - room * parentPivot;
        var moved = node.Position == node.LaidPosition ? place : node.Position + place - node.LaidPosition;
        node.LayOut(new(newWidth, newHeight), ruledSize, moved, place);
    }

    static float? Stretched(float? low, float? high, float? given, float room) =>
        given is null && low is not null && high is not null ? Math.Max(0, room - low.Value - high.Value) : null;

    static float Low(float? low, float? high, float room, float size) =>
        low is not null && high is not null ? (room - size + low.Value - high.Value) / 2
        : low ?? (high is not null ? room - high.Value - size : (room - size) / 2);
}
