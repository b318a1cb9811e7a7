using SkiaSharp;

namespace Engine;

/// <summary>What something looked like a few frames ago, on a canvas that grows with it.</summary>
class KeptPicture
{
    /// <summary>Room for the next steps, so that what moves does not need new surfaces again and again.</summary>
    const int SizeStep = 16;

    public Sheet? Sheet { get; private set; }

    /// <summary>The frame in which it was asked for last.</summary>
    public int LastFrame { get; set; }

    /// <summary>Where its upper left corner lay when it was painted, in pixels.</summary>
    public SKPointI Corner { get; private set; }

    /// <summary>Lets a painter go on here in the space of another one.</summary>
    /// <param name="area">What will be painted, in pixels of the other one.</param>
    public void Begin(Painter painter, Painter whole, SKRectI area)
    {
        if (Sheet is null || Sheet.Width < area.Width || Sheet.Height < area.Height)
        {
            var (width, height) = (RoundUp(Math.Max(area.Width, Sheet?.Width ?? 0)), RoundUp(Math.Max(area.Height, Sheet?.Height ?? 0)));
            Sheet?.Dispose();
            Sheet = new(width, height);
        }
        var canvas = Sheet.Canvas;
        canvas.ResetMatrix();
        canvas.Clear();
        Corner = area.Location;
        painter.BeginPart(canvas, whole, Corner);
    }

    static int RoundUp(int size) => (size + SizeStep - 1) / SizeStep * SizeStep;
}
