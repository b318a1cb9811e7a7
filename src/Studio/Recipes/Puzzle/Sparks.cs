/*
 * Yields the small pictures that the puzzle's effects are made of, one recipe at a time as the
 * caller asks for them. Most are a single shape in a frame of their own, painted by an inline
 * delegate; only the smoke has its own method. The confetti comes from a loop over Paper, whose
 * length sets how many there are.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Puzzle;

/// <summary>Grains of the effects: crumbs, smoke, stars, rings and confetti.</summary>
sealed class Sparks : IRecipeBook
{
    /// <summary>
    /// The position of a colour sets both the number in its confetti's name and its shape, so
    /// reordering changes existing pictures and a sixth colour adds puzzle/confetti5.
    /// </summary>
    static readonly string[] Paper = ["F2684A", "4FBF9F", "5FB4EC", "FFD84A", "FF9EC0"];

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("puzzle/smoke", 96, 96, Smoke) { PixelsPerUnit = 1.5f };
        yield return new("puzzle/crumb", 24, 24, canvas => canvas.Puffy(Shape.Svg($"M12 2 Q22 4 21 13 Q19 22 10 21 Q2 18 3 10 Q5 3 12 2 Z"), new(Ink.Hex("FFD98A"), Ink.Hex("C98A42")), 0.5f));
        yield return new("puzzle/star", 40, 40, canvas => canvas.Puffy(Shape.Star(20, 21, 14), new(Ink.Hex("FFD84A"), Ink.Hex("E8951C")), 0.5f));
        yield return new("puzzle/spark", 48, 48, canvas => canvas.Spark(24, 24, 22));
        yield return new("puzzle/twinkle", 60, 60, canvas =>
        {
            var star = Shape.Svg($"M30 4 Q34 26 56 30 Q34 34 30 56 Q26 34 4 30 Q26 26 30 4 Z");
            // The grown star goes beneath, so that its amber remains as an outline around the
            // yellow one.
            canvas.Fill(star.Grown(3), Ink.Hex("E8862A"));
            canvas.FillDown(star, Ink.Hex("FFF3A0"), Ink.Hex("FFC93A"));
        });
        // The ring's outer edge lies at 86 + 5.5 = 91.5 from the middle, which leaves 8.5 units
        // for the blur.
        yield return new("puzzle/ring", 200, 200, canvas => canvas.Blurred(2.5f, () => canvas.Line(Shape.Circle(100, 100, 86), 11, Ink.White.Fade(0.95f))));
        yield return new("puzzle/streak", 20, 150, canvas => canvas.Fill(Shape.Oval(10, 75, 8, 74), Light.Down(0, 150, Ink.White.Fade(0), Ink.White, Ink.White.Fade(0))));
        yield return new("puzzle/mote", 40, 40, canvas => canvas.Glow(20, 20, 20, Ink.Hex("FFFBE0")));
        yield return new("puzzle/drop", 30, 44, canvas => canvas.Puffy(Shape.Svg($"M15 3 C20 14 27 20 27 29 C27 37 21 41 15 41 C9 41 3 37 3 29 C3 20 10 14 15 3 Z"), new(Ink.Hex("A8E2FF"), Ink.Hex("4AA4DC")), 0.5f));
        yield return new("puzzle/note", 44, 50, canvas => canvas.Puffy(Shape.Oval(13, 40, 9, 7).Plus(Shape.Box(18, 6, 5, 35, 2)).Plus(Shape.Svg($"M20 5 C24 14 38 14 37 26 C33 19 25 20 21 20 Z")), new(Ink.Hex("FF8AC0"), Ink.Hex("C03A84")), 0.5f));
        yield return new("puzzle/feather", 30, 60, canvas => canvas.Puffy(Shape.Svg($"M15 3 C28 14 27 36 16 50 L15 58 L13 50 C3 36 3 14 15 3 Z"), new(Ink.Hex("FFE27A"), Ink.Hex("E8A52E")), 0.5f));
        for (var i = 0; i < Paper.Length; i++)
        {
            // Colour and shape are locals of the loop's body, so each delegate keeps its own. The
            // variable i is shared by all rounds and stands at 5 once the loop has ended.
            var color = Ink.Hex(Paper[i]);
            // Even numbers become rounded strips, odd ones discs.
            var shape = i % 2 == 0 ? Shape.Box(6, 2, 12, 20, 3) : Shape.Circle(12, 12, 8);
            yield return new($"puzzle/confetti{i}", 24, 24, canvas => canvas.Fill(shape, Light.Down(2, 22, color.Lighter(0.35f), color.Darker(0.08f))));
        }
        // The beam widens from 20 units to 240 and fades out fully at its foot, so no lower edge
        // shows. At half a pixel per unit it takes only 130 by 550 pixels, and the blur leaves no
        // fine detail to lose.
        yield return new("puzzle/lightBeam", 260, 1100, canvas => canvas.Blurred(8, () => canvas.Fill(Shape.Polygon(new(120, 0), new(140, 0), new(250, 1090), new(10, 1090)),
            Light.Down(0, 1090, Ink.White.Fade(0.85f), Ink.White.Fade(0.22f), Ink.White.Fade(0))))) { PixelsPerUnit = 0.5f };
    }

    static void Smoke(SKCanvas canvas) => canvas.Blurred(2, () =>
    {
        // Each ball's light is centred 5 left of and 8 above its middle, so all seem lit from the
        // same side. One blur around the whole loop softens them together.
        foreach (var (x, y, size) in new[] { (48, 46, 30), (28, 54, 19), (68, 56, 20), (40, 28, 18), (60, 32, 17) })
            canvas.Fill(Shape.Circle(x, y, size), Light.Around(x - 5, y - 8, size * 1.2f, Ink.White, Ink.Hex("FFF6E4"), Ink.Hex("F3DDB8", 0.7f)));
    });
}
