using SkiaSharp;

namespace Engine;

/// <summary>Blurs what has been drawn so far. On the CPU it does so on a reduced copy, which costs a tenth.</summary>
sealed class Backdrop
{
    /// <summary>Two halvings: a blur worth its name leaves no detail that would show the difference.</summary>
    const int Reduction = 4;

    /// <summary>In pixels. Weaker ones are this one, laid thinly over the sharp picture.</summary>
    const float Weakest = 3, Visible = 0.5f;

    readonly SKPaint paint = new(), laying = new();
    SKSurface? half, quarter, blurred;
    SKImageFilter? filter;
    float filterSigma;

    /// <param name="sigma">In pixels.</param>
    public void Blur(SKCanvas canvas, float sigma)
    {
        canvas.ResetMatrix();
        if (canvas.Context is not null || canvas.Surface is not { } surface) BlurWhole(canvas, sigma);
        else if (sigma >= Visible) BlurReduced(surface, Math.Max(sigma, Weakest), Math.Min(sigma / Weakest, 1));
    }

    void BlurWhole(SKCanvas canvas, float sigma)
    {
        canvas.SaveLayer(new SKCanvasSaveLayerRec { Backdrop = FilterFor(sigma) });
        canvas.Restore();
    }

    void BlurReduced(SKSurface surface, float sigma, float alpha)
    {
        var canvas = surface.Canvas;
        var area = canvas.DeviceClipBounds;
        Prepare(area.Width, area.Height);
        Halve(surface, area, half!);
        Halve(half!, half!.Canvas.DeviceClipBounds, quarter!);
        paint.ImageFilter = FilterFor(sigma / Reduction);
        blurred!.Canvas.DrawSurface(quarter!, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        canvas.Translate(area.Left, area.Top);
        var small = blurred.Canvas.DeviceClipBounds;
        canvas.Scale((float)area.Width / small.Width, (float)area.Height / small.Height);
        laying.ColorF = new(1, 1, 1, alpha);
        canvas.DrawSurface(blurred, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), laying);
    }

    SKImageFilter FilterFor(float sigma)
    {
        if (filter is null || filterSigma != sigma) (filter, filterSigma) = (SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp), sigma);
        return filter;
    }

    void Prepare(int width, int height)
    {
        int smallWidth = (width + Reduction - 1) / Reduction, smallHeight = (height + Reduction - 1) / Reduction;
        if (quarter is not null && quarter.Canvas.DeviceClipBounds.Size == new SKSizeI(smallWidth, smallHeight)) return;
        half = SKSurface.Create(Picture.Form(smallWidth * 2, smallHeight * 2));
        quarter = SKSurface.Create(Picture.Form(smallWidth, smallHeight));
        blurred = SKSurface.Create(Picture.Form(smallWidth, smallHeight));
    }

    /// <summary>Fills the whole copy: an odd last column, half covered, would keep what was there before.</summary>
    static void Halve(SKSurface from, SKRectI area, SKSurface to)
    {
        var size = to.Canvas.DeviceClipBounds.Size;
        to.Canvas.ResetMatrix();
        to.Canvas.Scale((float)size.Width / area.Width, (float)size.Height / area.Height);
        to.Canvas.DrawSurface(from, -area.Left, -area.Top, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
