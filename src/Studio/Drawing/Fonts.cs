using SkiaSharp;

namespace Studio.Drawing;

static class Fonts
{
    public static readonly SKTypeface ExtraBold = Load("ExtraBold");
    public static readonly SKTypeface Medium = Load("Medium");

    static readonly SKFont Glyphs = new(Medium);

    public static bool Has(System.Text.Rune letter) => Glyphs.ContainsGlyph(letter.Value);

    static SKTypeface Load(string weight)
    {
        var file = Path.Combine(Sources.Content, "fonts", $"{weight}.ttf");
        return SKTypeface.FromFile(file) ?? throw new FileNotFoundException($"{file} is no font.");
    }
}
