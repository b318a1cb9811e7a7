using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the tree.</summary>
public static class Renderer
{
    /// <summary>Textures that the last frame has left on the GPU.</summary>
    internal static int PicturesOnGpu { get; private set; }

    static readonly PerLoop<DrawList> Orders = new(static () => new());
    static readonly PerLoop<Stamps> Ready = new(static () => new());
    static readonly PerLoop<Shortcuts> Shortcuts = new(static () => new());
    static readonly PerLoop<Surround> Surrounds = new(static () => new());
    static readonly PerLoop<TreePainter> Painters = new(static () => new(new()));

    /// <summary>The nearest place that lies on a whole pixel: contents that move by whole pixels stay sharp.</summary>
    internal static double ToPixel(double units) => Math.Round(units * Loop.Current.Screen.Zoom) / Loop.Current.Screen.Zoom;

    /// <summary>What is drawn and tapped now, back to front.</summary>
    internal static DrawList Order
    {
        get
        {
            Orders.Value.Update(Loop.Current.World);
            return Orders.Value;
        }
    }

    /// <summary>Draws the next of many frames. On the CPU what lies behind a steady blur is not drawn each time.</summary>
    internal static void Show(SKCanvas canvas, int width, int height)
    {
        if (canvas.Context is not null)
        {
            Draw(canvas, width, height);
            return;
        }
        var (shortcuts, start) = (Shortcuts.Value, Stopwatch.GetTimestamp());
        Draw(canvas, width, height, shortcuts);
        if (shortcuts.Blur.Awaited is not null)
        {
            // The blur is hidden in some way that only drawing finds out.
            shortcuts.Blur.Forget();
            Draw(canvas, width, height, shortcuts);
        }
        shortcuts.Blur.End(Stopwatch.GetElapsedTime(start).TotalSeconds * Screen.FrameRate);
    }

    /// <summary>Draws all shown scenes and what is kept: the canvas fitted into so many pixels, with its surround.</summary>
    internal static void Draw(SKCanvas canvas, int width, int height) => Draw(canvas, width, height, null);

    static void Draw(SKCanvas canvas, int width, int height, Shortcuts? shortcuts)
    {
        var zoom = Math.Min(width / Screen.Width, height / Screen.Height);
        var middle = new Vector2(width / 2f, height / 2f);
        Loop.Current.Screen.Zoom = zoom;
        var painter = Painters.Value;
        var card = new SKRect(
            middle.X - Screen.Width / 2 * zoom, middle.Y - Screen.Height / 2 * zoom,
            middle.X + Screen.Width / 2 * zoom, middle.Y + Screen.Height / 2 * zoom);
        // A frame that has failed half-way leaves its clips.
        canvas.RestoreToCount(1);
        if (shortcuts is null) Surrounds.Value.Draw(canvas, width, height, card, Screen.Surround);
        else shortcuts.Ground.Begin(new(width, height), card, Screen.Surround);
        canvas.Save();
        canvas.ClipRect(card);
        painter.Painter.Begin(canvas, zoom, middle, canvas.Context is null ? Ready.Value : null, shortcuts);
        foreach (var entry in Order.Entries)
            if (entry.Drawable is not null) painter.DrawAlone(entry.Drawable);
        Loop.Current.Pointers.Keyboard.Draw(painter.Painter);
        painter.Painter.Canvas.Restore();
        PicturesOnGpu = 0;
        if (canvas.Context is not GRContext gpu) return;
        gpu.GetResourceCacheUsage(out var pictures, out _);
        PicturesOnGpu = pictures;
    }

    /// <summary>The canvas as it would be drawn now.</summary>
    internal static Picture Capture(int width, int height)
    {
        Loop.Current.LayOut();
        using var surface = CreateSurface(width, height);
        Draw(surface.Canvas, width, height);
        return new(surface.Snapshot());
    }

    /// <summary>One node with all below it, as a picture with one pixel a unit, the node's centre in its middle.</summary>
    public static Picture Draw(Node node, Vector2 size)
    {
        node.LayoutNow();
        int width = (int)MathF.Ceiling(size.X), height = (int)MathF.Ceiling(size.Y);
        using var surface = CreateSurface(width, height);
        surface.Canvas.Clear();
        var center = node.ScreenRect.Center;
        var painter = new TreePainter(new());
        painter.Painter.Begin(surface.Canvas, 1, new(width / 2f - center.X, height / 2f + center.Y));
        painter.DrawBranch(node, 1, isRoot: true);
        return new(surface.Snapshot());
    }

    static SKSurface CreateSurface(int width, int height) => SKSurface.Create(Picture.Form(width, height));
}
