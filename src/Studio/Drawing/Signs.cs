using SkiaSharp;

namespace Studio.Drawing;

/// <summary>Drawn things that stand among the ready-made pictures, 80 units large around the origin.</summary>
public static class Signs
{
    /// <summary>The gourmet medal: a gold disc with fork and knife.</summary>
    public static void Coin(SKCanvas canvas)
    {
        var disc = Shape.Circle(0, 0, 37);
        canvas.Shadow(disc, 4, 4, Ink.Shade.Fade(0.3f));
        canvas.Fill(disc, Light.Across(-30, -34, 30, 36, Ink.Hex("FFE27A"), Ink.Hex("FFC23A"), Ink.Hex("E8951C")));
        canvas.Inner(disc, 3, 4, 3, Ink.Hex("FFF6C8", 0.9f));
        canvas.Inner(disc, -3, -4, 4, Ink.Hex("B8660A", 0.6f));
        var hollow = Shape.Circle(0, 0, 27);
        canvas.Fill(hollow, Light.Across(-20, -24, 20, 26, Ink.Hex("E9962A"), Ink.Hex("F8B83E")));
        canvas.Inner(hollow, 3, 3, 3, Ink.Hex("A85A0A", 0.6f));
        var fork = Shape.Svg($"M-9 -17 L-9 -6 M-14 -17 L-14 -8 Q-14 -3 -9 -3 Q-4 -3 -4 -8 L-4 -17 M-9 -3 L-9 17").Outlined(3.8f);
        var knife = Shape.Svg($"M9 17 L9 -16 Q17 -8 14 3 L9 3 Z").Grown(1.8f);
        foreach (var piece in (SKPath[])[fork, knife])
        {
            canvas.Fill(piece.Moved(0, 1.5f), Ink.Hex("B8660A", 0.5f));
            canvas.Fill(piece, Ink.Hex("FFF3C0"));
        }
    }

    /// <summary>A covered dish in a small balloon: who has it above his head serves.</summary>
    public static void Cloche(SKCanvas canvas)
    {
        var balloon = Shape.Circle(0, -5, 34).Plus(Shape.Polygon(new(-11, 24), new(11, 24), new(0, 38)));
        canvas.Shadow(balloon, 3, 3, Ink.Shade.Fade(0.3f));
        canvas.Fill(balloon, Light.Down(-40, 38, Ink.White, Ink.Hex("FFF1DC")));
        var cover = Shape.Svg($"M-21 5 Q-20 -19 0 -19 Q20 -19 21 5 Z").Plus(Shape.Circle(0, -21, 4.5f)).Plus(Shape.Pill(-25, 7, 50, 7));
        canvas.Fill(cover, Light.Down(-26, 14, Ink.Hex("FF8A66"), Ink.Hex("E9573B")));
        canvas.Fill(Shape.Arc(0, 5, 15, 195, 50).Outlined(3.6f), Ink.White.Fade(0.75f));
    }

    /// <summary>Two arrows that chase each other.</summary>
    public static void Shuffle(SKCanvas canvas)
    {
        Tone[] tones = [new(Ink.Hex("45C7A4"), Ink.Hex("1F8E72")), new(Ink.Hex("37B7D8"), Ink.Hex("1D7FB0"))];
        for (var i = 0; i < 2; i++)
        {
            float start = 200 + i * 180, end = start + 122;
            var (sin, cos) = MathF.SinCos(end * MathF.PI / 180);
            canvas.Puffy(Shape.Arc(0, 0, 25, start, 118).Outlined(14).Plus(Shape.ArrowHead(cos * 25, sin * 25, end + 96, 17, 16, 5)), tones[i]);
        }
    }

    /// <summary>Two arrows that pass each other.</summary>
    public static void Swap(SKCanvas canvas) => canvas.At(0, 0, 1, -14, () =>
    {
        canvas.Puffy(Arrow(1), new(Ink.Hex("FF8A5A"), Ink.Hex("D9482C")));
        canvas.Puffy(Arrow(-1), new(Ink.Hex("FFC83A"), Ink.Hex("E08A14")));
    });

    static SKPath Arrow(int way) => Shape.Svg($"M{-26 * way} {-16 * way} L{8 * way} {-16 * way}").Outlined(15)
        .Plus(Shape.ArrowHead(10 * way, -16 * way, way > 0 ? 0 : 180, 19, 17, 5));
}
