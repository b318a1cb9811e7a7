using SkiaSharp;

namespace Engine;

/// <summary>Walks the tree and draws it under the alphas and clips of its nodes.</summary>
sealed class TreePainter(Painter painter)
{
    /// <summary>Leaves the other axis free.</summary>
    const float Far = 100_000;

    readonly SKPaint shapePaint = new() { BlendMode = SKBlendMode.DstIn };

    public Painter Painter => painter;

    SKCanvas Canvas => painter.Canvas;

    /// <summary>Draws one entry of the drawing order.</summary>
    public void DrawAlone(IDrawable drawable)
    {
        if (painter.IsCovered(drawable.Node)) return;
        var (saved, visible) = (painter.SaveCount, painter.Visible);
        var alpha = ClipAbove(drawable.Node.Parent);
        if (drawable is Canvas canvas) DrawBranch(canvas.Node, alpha, isRoot: true);
        else if (alpha * drawable.Node.Alpha is > 0 and var own) painter.Draw(drawable, own);
        painter.Restore(saved, visible);
    }

    /// <summary>Draws a node with all below it.</summary>
    public void DrawBranch(Node node, float alpha, bool isRoot = false)
    {
        alpha *= node.Alpha;
        if (alpha <= 0 || !node.Visible || !isRoot && DrawList.StandsAlone(node) || node.Get<Canvas>() is { Enabled: false } || painter.IsCovered(node)) return;
        var (saved, visible) = (painter.SaveCount, painter.Visible);
        Clip(node);
        var (components, children) = (node.Components, node.Children);
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IDrawable drawable && components[i].Enabled) painter.Draw(drawable, alpha);
        for (var i = 0; i < children.Count; i++) DrawBranch(children[i], alpha);
        if (node.Clip == Clipping.Shape) CutToShape(node);
        painter.Restore(saved, visible);
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IFrontDrawable front && components[i].Enabled) painter.DrawFront(front, node, alpha);
    }

    float ClipAbove(Node? node)
    {
        if (node is null) return 1;
        var alpha = ClipAbove(node.Parent) * node.Alpha;
        if (node.Clip != Clipping.Shape) Clip(node);
        return alpha;
    }

    void Clip(Node node)
    {
        if (node.Clip == Clipping.None) return;
        painter.Place(node.ToScreen);
        var area = Painter.AreaOf(node);
        switch (node.Clip)
        {
            case Clipping.Shape: Canvas.SaveLayer(area, null); break;
            case Clipping.Rows: painter.Clip(new(-Far, area.Top, Far, area.Bottom)); break;
            case Clipping.Columns: painter.Clip(new(area.Left, -Far, area.Right, Far)); break;
            default: painter.Clip(area); break;
        }
    }

    /// <summary>Keeps of the layer begun by <see cref="Clip"/> only what lies on the node's picture.</summary>
    void CutToShape(Node node)
    {
        if (node.Get<Image>() is not { } image) return;
        painter.Place(node.ToScreen);
        Canvas.SaveLayer(Painter.AreaOf(node), shapePaint);
        painter.Alpha = 1;
        image.DrawPicture(painter, Effect.None);
        Canvas.Restore();
    }
}
