using SkiaSharp;

namespace Studio.Drawing;

/// <summary>How a word in a picture looks.</summary>
public sealed record Lettering(float Size)
{
    public SKColor Color { get; init; } = Ink.White;
    public SKShader? Shader { get; init; }
    public bool Bold { get; init; } = true;

    /// <summary>0 begins at the place, 0.5 is centred on it, 1 ends there.</summary>
    public float Align { get; init; } = 0.5f;

    public SKColor Outline { get; init; } = Ink.Brown;
    public float OutlineWidth { get; init; }
    public float ShadowDown { get; init; } = 2;

    /// <summary>White on colour, with a soft darker outline.</summary>
    public static Lettering On(Tone tone, float size) =>
        new(size) { Outline = tone.Outline, OutlineWidth = size >= 48 ? 4.5f : 3.2f };

    public float Width(string text)
    {
        using var font = Font();
        return font.MeasureText(text);
    }

    /// <summary>The glyphs' outlines; <paramref name="y"/> is their optical middle.</summary>
    public SKPath Path(string text, float x, float y)
    {
        using var font = Font();
        return font.GetTextPath(text, new SKPoint(x - font.MeasureText(text) * Align, y + Size * 0.365f));
    }

    SKFont Font() => new(Bold ? Fonts.ExtraBold : Fonts.Medium, Size) { Subpixel = true, Hinting = SKFontHinting.None };
}
