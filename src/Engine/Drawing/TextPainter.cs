using SkiaSharp;

namespace Engine;

/// <summary>Draws texts with their shadows and outlines.</summary>
sealed class TextPainter
{
    /// <summary>An outline is drawn again a little lower, which gives the letters weight.</summary>
    const float OutlineDepth = 0.35f;

    static readonly Color ShadowColor = Color.Parse("#5A2A14").WithAlpha(0.35f);
    static readonly SKMaskFilter TextShadow = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 1.2f);

    readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>A text with its shadow and outline.</summary>
    public void Draw(Painter painter, TextBlock block, SKRect area, Text text)
    {
        var effect = text.Effect;
        var top = area.Top + text.TopOf(block);
        var reach = new SKRect(Math.Min(area.Left, area.MidX - block.Width), top, Math.Max(area.Right, area.MidX + block.Width), top + block.Height);
        reach.Inflate(text.FontSize, text.FontSize);
        if (painter.IsOutside(reach)) return;
        if (text.Shadow)
        {
            paint.MaskFilter = TextShadow;
            if (text.Outline is { } edge) Stroke(edge.Width);
            DrawLines(painter, block, area, top + 2, text, ShadowColor.WithAlpha(ShadowColor.A * effect.Factor.W), isPlain: true);
            paint.MaskFilter = null;
            paint.Style = SKPaintStyle.Fill;
        }
        if (text.Outline is { } outline)
        {
            Stroke(outline.Width);
            var color = text.EffectWithoutColor.Apply(outline.Color);
            DrawLines(painter, block, area, top + outline.Width * OutlineDepth, text, color, isPlain: true);
            DrawLines(painter, block, area, top, text, color, isPlain: true);
            paint.Style = SKPaintStyle.Fill;
        }
        DrawLines(painter, block, area, top, text, effect.Apply(Color.White), isPlain: false);
    }

    void Stroke(float width)
    {
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.StrokeWidth = width * 2;
    }

    /// <param name="isPlain">All letters in one colour, whatever their tags say.</param>
    void DrawLines(Painter painter, TextBlock block, SKRect area, float top, Text text, Color color, bool isPlain)
    {
        var shown = text.ShownLetters ?? int.MaxValue;
        foreach (var line in block.Lines)
        {
            var left = area.Left + text.StartOf(line.Width);
            foreach (var run in line.Runs)
            {
                if (run.Blob(shown) is not { } blob) continue;
                var own = isPlain || run.Color is not { } tagged ? color : text.EffectWithoutColor.Apply(tagged);
                paint.ColorF = Painter.ToSkia(own.WithAlpha(own.A * painter.Alpha));
                painter.Canvas.DrawText(blob, left, top + line.Baseline, paint);
            }
        }
    }
}
