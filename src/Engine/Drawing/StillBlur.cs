using SkiaSharp;

namespace Engine;

/// <summary>
/// Keeps what the frontmost blur has made for as long as its strength stays the same. Nothing behind it is drawn meanwhile, but now
/// and then, so that what lives there is seen to move.
/// </summary>
sealed class StillBlur
{
    const int FramesKept = 6;

    /// <summary>In frames. One that takes longer has been held up, and says nothing about the next.</summary>
    const double Slowest = 10;

    readonly SKPaint replacing = new() { BlendMode = SKBlendMode.Src };
    (Blur? Blur, float Strength) kept, last, seen;
    SKRectI area;
    Sheet? picture;
    int framesLeft;
    bool isNew;

    /// <summary>The blur whose picture is ready; null as soon as it has been drawn.</summary>
    public Blur? Awaited { get; private set; }

    /// <param name="place">What the canvas covers, in pixels.</param>
    public void Begin(SKRectI place)
    {
        if (kept.Blur is { IsActive: true } blur && blur.Factor == kept.Strength && place == area) Awaited = framesLeft-- > 0 ? blur : null;
        else Forget();
        if (place == area) return;
        area = place;
        picture?.Dispose();
        picture = Sheet.Ready(Math.Max(1, area.Width), Math.Max(1, area.Height));
    }

    /// <summary>Draws the blur's picture if there is one.</summary>
    public bool TryDraw(Blur blur, SKCanvas canvas)
    {
        if (Awaited != blur || canvas.DeviceClipBounds != area) return false;
        canvas.ResetMatrix();
        canvas.DrawImage(picture!.Image, area.Left, area.Top, new SKSamplingOptions(SKFilterMode.Nearest), replacing);
        seen = kept;
        Awaited = null;
        return true;
    }

    /// <summary>Takes what the canvas shows now, if this blur was the frontmost one in the last frame and had the same strength.</summary>
    public void Take(Blur blur, SKCanvas canvas)
    {
        seen = (blur, blur.Factor);
        if (seen != last || canvas.DeviceClipBounds != area) return;
        using var shown = Sheet.Of(canvas);
        picture!.Canvas.DrawImage(shown, -area.Left, -area.Top, new SKSamplingOptions(SKFilterMode.Nearest), replacing);
        (kept, isNew) = (seen, true);
    }

    /// <param name="frames">How many frames the drawing of this one has taken.</param>
    public void End(double frames)
    {
        if (isNew) framesLeft = FramesKept * (int)Math.Ceiling(Math.Min(frames, Slowest)) - 1;
        (last, seen, isNew) = (seen, default, false);
    }

    public void Forget() => (kept, Awaited) = (default, null);
}
