using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Events;

/// <summary>What grows and flies where eggs are hidden.</summary>
static class Spring
{
    static readonly SKColor[] Cloths = [Ink.Hex("F2684A"), Ink.Hex("FFC94A"), Ink.Hex("4FBF9F"), Ink.Hex("5FB4EC"), Ink.Hex("FF9EC0")];

    public static void Sky(SKCanvas canvas, float width, float height)
    {
        canvas.FillDown(Shape.Box(-40, -40, width + 80, height + 40), Ink.Hex("7CC8F0"), Ink.Hex("C6ECF8"), Ink.Hex("FFF6D8"));
        canvas.Glow(width * 0.82f, height * 0.16f, width * 0.36f, Ink.Hex("FFF6C8"), 0.9f);
    }

    public static void Hill(SKCanvas canvas, SKPath hill, float top)
    {
        canvas.Fill(hill, Light.Down(top, top + 330, Ink.Hex("C2EA90"), Ink.Hex("93D272"), Ink.Hex("7CC266")));
        canvas.Inner(hill, 0, 5, 5, Ink.Hex("F4FFC8", 0.7f));
    }

    /// <summary>A line of small flags that hangs through between its ends.</summary>
    public static void Flags(SKCanvas canvas, float x0, float y0, float x1, float y1, float sag)
    {
        const int Count = 11;
        SKPoint At(float t) => new(x0 + (x1 - x0) * t, y0 + (y1 - y0) * t + sag * 4 * t * (1 - t));
        using var line = new SKPathBuilder();
        line.MoveTo(At(0));
        for (var i = 1; i <= 40; i++) line.LineTo(At(i / 40f));
        canvas.Line(line.Detach(), 3, Ink.Hex("A8764A"));
        for (var i = 0; i < Count; i++)
        {
            var (left, right) = (At((i + 0.14f) / Count), At((i + 0.86f) / Count));
            var flag = Shape.Polygon(left, right, new((left.X + right.X) / 2 + 2, (left.Y + right.Y) / 2 + (right.X - left.X) * 1.05f)).Grown(2);
            canvas.Shadow(flag, 5, 4, Ink.Hex("3A6A8A", 0.22f));
            canvas.FillDown(flag, Cloths[i % Cloths.Length].Lighter(0.2f), Cloths[i % Cloths.Length]);
        }
    }

    /// <summary>A tuft whose blades stand before whatever lies behind it.</summary>
    public static void Grass(SKCanvas canvas, float x, float y, float width, float height)
    {
        var blades = (int)(width / 11);
        for (var i = 0; i <= blades; i++)
        {
            float foot = x + i * width / blades, high = height * (0.55f + i * 37 % 10 * 0.045f), lean = (i * 53 % 9 - 4) * 2.4f;
            canvas.Fill(Shape.Svg($"M{foot - 7} {y} Q{foot - 3 + lean * 0.4f} {y - high * 0.6f} {foot + lean} {y - high} Q{foot + 4 + lean * 0.4f} {y - high * 0.55f} {foot + 7} {y} Z"),
                Light.Down(y - high, y, Ink.Hex(i % 2 == 0 ? "B4E67E" : "9CDA74"), Ink.Hex("6CB85C")));
        }
    }

    public static void Flowers(SKCanvas canvas, ReadOnlySpan<(float X, float Y)> places)
    {
        var number = 0;
        foreach (var (x, y) in places)
        {
            var color = number++ % 3 == 0 ? Ink.Hex("FFB4CC") : Ink.White;
            canvas.Fill(Shape.Oval(x, y + 9, 9, 3), Ink.Hex("3E8A4A", 0.3f));
            for (var i = 0; i < 5; i++) canvas.At(x, y, 1, i * 72, () => canvas.Fill(Shape.Oval(0, -7, 4.6f, 6), color));
            canvas.Fill(Shape.Circle(x, y, 4.2f), Ink.Hex("FFCB4E"));
        }
    }
}
