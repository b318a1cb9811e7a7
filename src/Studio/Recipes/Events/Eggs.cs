using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Events;

/// <summary>The painted eggs of the hunt, about 110 units wide and 130 high around the origin.</summary>
static class Eggs
{
    static readonly SKPath Shell = Shape.Svg($"M0 -66 C30 -66 54 -22 54 8 C54 40 30 62 0 62 C-30 62 -54 40 -54 8 C-54 -22 -30 -66 0 -66 Z");

    static readonly (SKColor Light, SKColor Main, SKColor Edge, SKColor Band)[] Dyes =
    [
        (Ink.Hex("FFD0B8"), Ink.Hex("F98A6C"), Ink.Hex("C9472E"), Ink.Hex("FFF3C0")),
        (Ink.Hex("FFF1B0"), Ink.Hex("FFCB4E"), Ink.Hex("D98A1E"), Ink.Hex("F2684A")),
        (Ink.Hex("CBEBFF"), Ink.Hex("74C0F0"), Ink.Hex("2F7FB8"), Ink.White),
    ];

    public static int Count => Dyes.Length;

    public static void Paint(SKCanvas canvas, int look)
    {
        var (light, main, edge, band) = Dyes[look % Dyes.Length];
        canvas.Shadow(Shell, 5, 5, Ink.Shade.Fade(0.34f));
        canvas.Fill(Shell, Light.Around(-16, -26, 96, light, main, edge));
        canvas.Inside(Shell, () => Decorate(canvas, look % Dyes.Length, band));
        canvas.Layer(() => canvas.Fill(Shell, Light.Around(-18, -26, 98, Ink.White.Fade(0), Ink.White.Fade(0), edge.Mix(Ink.Hex("5A2F50"), 0.3f).Fade(0.5f))), mode: SKBlendMode.Multiply);
        canvas.Inner(Shell, 4, 5, 4, Ink.White.Fade(0.7f));
        canvas.Blurred(2.4f, () => canvas.At(-20, -32, 1, 28, () => canvas.Fill(Shape.Oval(0, 0, 8, 15), Ink.White.Fade(0.85f))));
    }

    static void Decorate(SKCanvas canvas, int look, SKColor band)
    {
        switch (look)
        {
            case 0:
                foreach (var y in (float[])[-24, 30]) canvas.Line(Wave(y, 8), 7, band);
                for (var i = -2; i <= 2; i++) canvas.Fill(Shape.Circle(i * 22, 4, 6.5f), band);
                break;
            case 1:
                canvas.Line(Shape.Svg($"M-60 -14 L-36 6 L-12 -14 L12 6 L36 -14 L60 6"), 8, band);
                canvas.Line(Shape.Svg($"M-60 30 L60 30"), 6, Ink.White);
                for (var i = -2; i <= 2; i++) canvas.Fill(Shape.Circle(i * 20 + 8, -38, 5), Ink.White);
                break;
            default:
                foreach (var (x, y) in new[] { (0f, 2f), (-34, -22), (34, -22), (-30, 36), (30, 36), (0, -48) })
                {
                    for (var i = 0; i < 5; i++) canvas.At(x, y, 1, i * 72, () => canvas.Fill(Shape.Oval(0, -8, 5, 6.5f), band));
                    canvas.Fill(Shape.Circle(x, y, 4.6f), Ink.Hex("FFD24A"));
                }
                break;
        }
    }

    static SKPath Wave(float y, float high) => Shape.Svg($"M-72 {y} q12 {-2 * high} 24 0 t24 0 t24 0 t24 0 t24 0 t24 0");
}
