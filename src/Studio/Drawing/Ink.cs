using SkiaSharp;

namespace Studio.Drawing;

/// <summary>The colours of the game's world, and how they are mixed.</summary>
public static class Ink
{
    public static readonly SKColor
        White = SKColors.White,
        Page = Hex("FFF4DF"),
        PageDark = Hex("F6DFB8"),
        Brown = Hex("5A3A28"),
        Weak = Hex("A07C62"),
        Shade = Hex("5A2F18"),
        Line = Hex("E3C9A4");

    public static SKColor Hex(string digits, float alpha = 1) => SKColor.Parse(digits).Fade(alpha);

    extension(SKColor color)
    {
        /// <summary>The same colour, as opaque as asked for.</summary>
        public SKColor Fade(float alpha) => color.WithAlpha((byte)MathF.Round(alpha * 255));

        public SKColor Mix(SKColor other, float share) => new(
            Between(color.Red, other.Red, share),
            Between(color.Green, other.Green, share),
            Between(color.Blue, other.Blue, share),
            Between(color.Alpha, other.Alpha, share));

        public SKColor Lighter(float share) => color.Mix(White.WithAlpha(color.Alpha), share);

        /// <summary>Shade turns warm, never grey.</summary>
        public SKColor Darker(float share) => color.Mix(Hex("6A2A18").WithAlpha(color.Alpha), share);
    }

    static byte Between(byte from, byte to, float share) => (byte)Math.Clamp(from + (to - from) * share, 0, 255);
}
