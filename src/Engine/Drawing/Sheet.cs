using SkiaSharp;

namespace Engine;

/// <summary>A canvas in memory whose picture is drawn elsewhere as it is. Skia copies all pixels of a surface each time before it draws it.</summary>
sealed class Sheet(int width, int height) : IDisposable
{
    readonly SKSurface surface = SKSurface.Create(Picture.Form(width, height));

    public int Width => width;
    public int Height => height;
    public SKCanvas Canvas => surface.Canvas;

    /// <summary>Has its memory from the beginning. Otherwise the system hands it out as it is painted on, and holds up that frame.</summary>
    public static Sheet Ready(int width, int height)
    {
        var sheet = new Sheet(width, height);
        sheet.Canvas.Clear();
        return sheet;
    }

    /// <summary>Shows what the canvas holds at any time. Filters would not notice that it has changed.</summary>
    public SKImage Image => field ??= Of(Canvas);

    /// <summary>What a canvas in memory holds, without a copy: good as long as nothing else is drawn there.</summary>
    public static SKImage Of(SKCanvas canvas)
    {
        using var pixels = canvas.Surface!.PeekPixels();
        return SKImage.FromPixels(pixels);
    }

    public void Dispose()
    {
        Image.Dispose();
        surface.Dispose();
    }
}
