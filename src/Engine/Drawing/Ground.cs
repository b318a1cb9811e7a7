using SkiaSharp;

namespace Engine;

/// <summary>
/// What lies lowest stands still on most screens: a wall, a floor, what surrounds the canvas. It is put together once, and from then on one
/// plain copy stands for it, which costs the CPU a fifth of laying each picture over the one before.
/// </summary>
sealed class Ground
{
    /// <summary>So long the same pictures must lie there before they are put together.</summary>
    const int FramesUntilPainted = 30;

    readonly SKPaint replacing = new() { BlendMode = SKBlendMode.Src }, covering = new();
    readonly List<Piece> painted = [];
    readonly Surround surround;
    List<Piece> pieces = [], last = [];
    (SKSizeI Size, SKRect Card, Sprite? Around) place, paintedPlace;
    Sheet? sheet;
    int frames, steady;

    public Ground(Surround surround) => this.surround = surround;

    /// <param name="card">What the pictures may cover, in pixels like all the rest.</param>
    public void Begin(SKSizeI size, SKRect card, Sprite? around)
    {
        (pieces, last) = (last, pieces);
        pieces.Clear();
        place = (size, card, around);
    }

    public void Add(SKImage picture, float left, float top, float alpha) => pieces.Add(new(picture, left, top, alpha));

    /// <summary>Draws all that has been added.</summary>
    /// <param name="canvas">Clipped once, to the card.</param>
    public void End(SKCanvas canvas)
    {
        Repaint();
        canvas.Restore();
        canvas.ResetMatrix();
        if (painted.Count > 0) canvas.DrawImage(sheet!.Image, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), replacing);
        else surround.Draw(canvas, place.Size.Width, place.Size.Height, place.Card, place.Around);
        Draw(canvas, painted.Count, pieces.Count);
    }

    void Repaint()
    {
        var kept = place == paintedPlace ? CountSame(painted) : 0;
        steady = Math.Min(steady, CountSame(last));
        if (++frames == FramesUntilPainted)
        {
            kept = Math.Max(kept, steady);
            (frames, steady) = (0, int.MaxValue);
        }
        if (kept == painted.Count && place == paintedPlace) return;
        painted.Clear();
        if (kept == 0) return;
        if (sheet is null || sheet.Width != place.Size.Width || sheet.Height != place.Size.Height)
        {
            sheet?.Dispose();
            sheet = new(place.Size.Width, place.Size.Height);
        }
        surround.Draw(sheet.Canvas, place.Size.Width, place.Size.Height, place.Card, place.Around);
        Draw(sheet.Canvas, 0, kept);
        sheet.Canvas.Restore();
        // Not before it stands there: painting may have failed.
        painted.AddRange(pieces[..kept]);
        paintedPlace = place;
    }

    void Draw(SKCanvas canvas, int first, int end)
    {
        canvas.Save();
        canvas.ClipRect(place.Card);
        for (var i = first; i < end; i++)
        {
            covering.ColorF = new(1, 1, 1, pieces[i].Alpha);
            canvas.DrawImage(pieces[i].Picture, pieces[i].Left, pieces[i].Top, new SKSamplingOptions(SKFilterMode.Nearest), covering);
        }
    }

    int CountSame(List<Piece> others)
    {
        var count = 0;
        while (count < pieces.Count && count < others.Count && pieces[count] == others[count]) count++;
        return count;
    }

    readonly record struct Piece(SKImage Picture, float Left, float Top, float Alpha);
}
