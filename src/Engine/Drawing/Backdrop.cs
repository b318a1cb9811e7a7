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
    Sheet? half, quarter, blurred;
    SKImageFilter? filter;
    float filterSigma;

    /// <param name="sigma">In pixels.</param>
    public void Blur(SKCanvas canvas, float sigma)
    {
        canvas.ResetMatrix();
        if (canvas.Context is not null || canvas.Surface is null) BlurWhole(canvas, sigma);
        else if (sigma >= Visible) BlurReduced(canvas, Math.Max(sigma, Weakest), Math.Min(sigma / Weakest, 1));
    }

    void BlurWhole(SKCanvas canvas, float sigma)
    {
        canvas.SaveLayer(new SKCanvasSaveLayerRec { Backdrop = FilterFor(sigma) });
        canvas.Restore();
    }

    void BlurReduced(SKCanvas canvas, float sigma, float alpha)
    {
        var area = canvas.DeviceClipBounds;
        Prepare(area.Width, area.Height);
        using var sharp = Sheet.Of(canvas);
        Halve(sharp, area, half!);
        Halve(half!.Image, new(0, 0, half.Width, half.Height), quarter!);
        paint.ImageFilter = FilterFor(sigma / Reduction);
        using var small = Sheet.Of(quarter!.Canvas);
        blurred!.Canvas.DrawImage(small, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        canvas.Translate(area.Left, area.Top);
        canvas.Scale((float)area.Width / blurred.Width, (float)area.Height / blurred.Height);
        laying.ColorF = new(1, 1, 1, alpha);
        canvas.DrawImage(blurred.Image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), laying);
    }

    SKImageFilter FilterFor(float sigma)
    {
        if (filter is null || filterSigma != sigma) (filter, filterSigma) = (SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp), sigma);
        return filter;
    }

    /// <param name="width">Of the canvas, in pixels.</param>
    public void Prepare(int width, int height)
    {
        int smallWidth = (width + Reduction - 1) / Reduction, smallHeight = (height + Reduction - 1) / Reduction;
        if (quarter is not null && quarter.Width == smallWidth && quarter.Height == smallHeight) return;
        half?.Dispose();
        quarter?.Dispose();
        blurred?.Dispose();
        (half, quarter, blurred) = (Sheet.Ready(smallWidth * 2, smallHeight * 2), Sheet.Ready(smallWidth, smallHeight), Sheet.Ready(smallWidth, smallHeight));
    }

    /// <summary>Fills the whole copy: an odd last column, half covered, would keep what was there before.</summary>
    static void Halve(SKImage from, SKRectI area, Sheet to)
    {
        to.Canvas.ResetMatrix();
        to.Canvas.Scale((float)to.Width / area.Width, (float)to.Height / area.Height);
        to.Canvas.DrawImage(from, -area.Left, -area.Top, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
