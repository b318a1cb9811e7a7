namespace Engine;

/// <summary>Finds the targets under a point, in the order of drawing.</summary>
sealed class HitSearch
{
    readonly List<Hit> hits = [];

    /// <param name="all">Else the search ends with the front one.</param>
    public List<Hit> Find(Vector2 point, bool all)
    {
        hits.Clear();
        var entries = Renderer.Order.Entries;
        for (var i = entries.Length - 1; i >= 0 && (all || hits.Count == 0); i--)
        {
            var entry = entries[i];
            var node = entry.Node;
            var layer = entry.Layer < Screen.Layers.Count ? Screen.Layers[entry.Layer] : null;
            if (!IsReachable(node, point) || hits.Count > 0 && hits[^1].Node == node) continue;
            if (entry.Drawable is Canvas) SearchBranch(node, point, layer, all, isRoot: true);
            else if (Input.WorldTaps && node.Blocks && Contains(node, point)) hits.Add(new(node, layer));
        }
        return hits;
    }

    bool SearchBranch(Node node, Vector2 point, string? layer, bool all, bool isRoot = false)
    {
        if (!node.Visible || !node.Touchable || !isRoot && DrawList.StandsAlone(node)) return false;
        if (node.Get<Canvas>() is { Enabled: false }) return false;
        if (node.Clip != Clipping.None && !IsInClip(node, point)) return false;
        for (var i = node.Children.Count - 1; i >= 0; i--)
            if (SearchBranch(node.Children[i], point, layer, all) && !all) return true;
        if (!node.Blocks || !Contains(node, point)) return false;
        hits.Add(new(node, layer));
        return true;
    }

    /// <summary>Whether nothing above a node hides it from a point.</summary>
    static bool IsReachable(Node node, Vector2 point)
    {
        if (!node.Touchable) return false;
        for (var above = node.Parent; above is not null; above = above.Parent)
            if (!above.Touchable || above.Clip != Clipping.None && !IsInClip(above, point)) return false;
        return true;
    }

    public static bool Contains(Node node, Vector2 point)
    {
        if (!TryGetLocal(node, point, out var local)) return false;
        if (node.Get<Pointer>() is { Size: { } box })
        {
            var fromMiddle = Vector2.Abs(local - node.Size / 2);
            return fromMiddle.X <= box.X / 2 && fromMiddle.Y <= box.Y / 2;
        }
        return local.X >= 0 && local.Y >= 0 && local.X <= node.Size.X && local.Y <= node.Size.Y;
    }

    static bool IsInClip(Node node, Vector2 point) =>
        TryGetLocal(node, point, out var local)
        && (node.Clip == Clipping.Rows || local.X >= 0 && local.X <= node.Size.X)
        && (node.Clip == Clipping.Columns || local.Y >= 0 && local.Y <= node.Size.Y);

    /// <summary>A point seen from the node's lower left corner; none for a node shrunk to nothing.</summary>
    static bool TryGetLocal(Node node, Vector2 point, out Vector2 local)
    {
        var exists = Matrix3x2.Invert(node.ToScreen, out var inverse);
        local = Vector2.Transform(point, inverse) + node.Size * node.Pivot;
        return exists;
    }
}
