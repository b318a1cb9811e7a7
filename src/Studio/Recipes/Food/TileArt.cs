using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Food;

/// <summary>An ivory block with a side edge below and to the right, and what lies on its face.</summary>
static class TileArt
{
    const float Corner = 14;

    /// <summary>A tile's picture is as large as its place on the board.</summary>
    public static Recipe Recipe(string name, Action<SKCanvas> paint) => new(name, 75, 125, paint) { PixelsPerUnit = 3 };

    public static void Paint(SKCanvas canvas, string food)
    {
        Block(canvas, new("FFFFFB", "FFF9EA", "FBEBCB", "DDB982"));
        canvas.Standing(food, 35.5f, 59.5f, 65, 86, 0.4f);
    }

    /// <summary>The bird is seen at once: a sunny face, a nest of light, spread wings.</summary>
    public static void PaintBird(SKCanvas canvas)
    {
        Block(canvas, new("FFF3A6", "FFDE6A", "FFC23E", "D98A1E"));
        var face = Face();
        canvas.Inside(face, () =>
        {
            for (var i = 0; i < 12; i++)
                canvas.At(35.5f, 60, 1, i * 30 + 8, () => canvas.Fill(Shape.Polygon(new(0, 0), new(-9, -90), new(9, -90)), Ink.White.Fade(0.28f)));
            canvas.Glow(35.5f, 60, 42, Ink.White, 0.9f);
        });
        canvas.Standing("1f425", 35.5f, 60, 64, 78, 0.4f);
        canvas.Spark(13, 20, 7);
        canvas.Spark(59, 101, 6);
    }

    public static SKPath Face() => Shape.Box(0.5f, 0.5f, 70, 115, Corner);

    static void Block(SKCanvas canvas, FaceColors colors)
    {
        var side = Shape.Box(0.5f, 0.5f, 74, 124, Corner);
        canvas.Fill(side, Light.Across(0, 0, 74, 124, Ink.Hex("E9CFA2"), Ink.Hex("D9B27A"), Ink.Hex("C28F56")));
        canvas.Inner(side, 0, -2, 1.5f, Ink.Hex("9A6230", 0.55f));
        var face = Face();
        canvas.Fill(face, Light.Across(0, 0, 70, 115, Ink.Hex(colors.Light), Ink.Hex(colors.Middle), Ink.Hex(colors.Deep)));
        canvas.Inner(face, 2, 2.5f, 1.2f, Ink.White);
        canvas.Inner(face, -2, -2.5f, 2.5f, Ink.Hex(colors.Shade, 0.55f));
    }

    sealed record FaceColors(string Light, string Middle, string Deep, string Shade);
}
