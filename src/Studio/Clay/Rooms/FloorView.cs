using SkiaSharp;
using Studio.Drawing;

namespace Studio.Clay.Rooms;

/// <summary>
/// How the restaurant is seen: 30° from above over a corner. The floor's x runs up to the right (−z), its y up to the left (−x).
/// </summary>
static class FloorView
{
    /// <summary>Pixels to a canvas unit for things on the floor, and for what is large and soft.</summary>
    public const float Sharp = 2.08f, Soft = 1.04f;

    /// <summary>The side of a floor cell in clay units.</summary>
    public const float Cell = 32.5f;

    /// <summary>Canvas units to a clay unit: a cell is 50 of them wide.</summary>
    public const float Scale = 50 / (Cell * 1.41421356f);

    public static Viewpoint View(float pixels, float x, float y, Vector3 target = default) => new(MathF.PI / 4, MathF.PI / 6, Scale * pixels, target, x, y);

    /// <summary>A place on the floor in cells, as clay.</summary>
    public static Vector3 At(float x, float y, float high = 0) => new(-y * Cell, high, -x * Cell);

    /// <summary>Renders a piece with its shadow on the floor and cuts away the empty border; the text says where the point lies that stands on the floor.</summary>
    public static (SKImage Picture, string? Text) Render(Model model, Vector3 foot, Func<string, Sight>? see = null, bool shadow = true)
    {
        const int Size = 1560, X = 780, Y = 1135;
        var camera = View(Sharp, X, Y);
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        if (shadow)
        {
            using var dark = Kiln.Shadow(model, camera, Size, Size, Ink.Hex("7A3A1E", 0.6f));
            surface.Canvas.Put(dark);
        }
        using (var body = Kiln.Fire(model, camera, Size, Size, see)) surface.Canvas.Put(body);
        using var whole = surface.Snapshot();
        using var bitmap = SKBitmap.FromImage(whole);
        var (pixels, box) = (bitmap.Pixels, SKRectI.Empty);
        for (var i = 0; i < pixels.Length; i++)
            if (pixels[i].Alpha > 2) box = box.IsEmpty ? SKRectI.Create(i % Size, i / Size, 1, 1) : SKRectI.Union(box, SKRectI.Create(i % Size, i / Size, 1, 1));
        if (box.IsEmpty) box = new(X, Y, X + 2, Y + 2);
        var point = camera.Project(foot);
        return (whole.Subset(box), FormattableString.Invariant($"{(point.X - box.Left) / box.Width:0.####} {(box.Bottom - point.Y) / box.Height:0.####}"));
    }
}
