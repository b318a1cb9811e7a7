/*
 * Supplies the pictures for the figures and controls around the board: digits in two sizes, the
 * combo word, the skill gauge with its button, basket plates, a glowing frame and the timer.
 * Recipes is a lazy sequence that pairs keys with painters. Pictures that replace each other, such
 * as the on and off states, share one size and one painter and differ in colour. The gauge is
 * split into a ring with an empty track and an arc that fits into it, so their radii belong
 * together.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Puzzle;

/// <summary>Digits and words of the combo, the gauge of the skill, the boosters' baskets.</summary>
sealed class Hud : IRecipeBook
{
    static readonly SKColor Rim = Ink.Hex("B8401E");

    public IEnumerable<Recipe> Recipes()
    {
        for (var digit = 0; digit < 10; digit++)
        {
            // The painter may run after the loop has moved on, and all painters would share the
            // one digit variable. A text declared inside the loop gives each its own.
            var text = $"{digit}";
            // All ten digits get the same box, whatever their shape, so a changing number keeps
            // its places.
            yield return new($"puzzle/digit{digit}", 56, 92, canvas => Number(canvas, text, 28, 46, 82, 7)) { Margin = new(6, 8, 12, 8) };
            yield return new($"puzzle/count{digit}", 190, 300, canvas => Number(canvas, text, 95, 150, 280, 14)) { Margin = new(10, 10, 20, 10), PixelsPerUnit = 1.5f };
        }
        yield return new("puzzle/combo", 140, 60, canvas => canvas.Write("コンボ", 70, 30, new(44) { Outline = Rim, OutlineWidth = 6, ShadowDown = 4 })) { Margin = new(8, 8, 12, 8) };
        // The ends of the pill are half circles of 50, so side borders of 52 keep them out of the
        // stretched part.
        yield return new("puzzle/skillPlate", 388, 100, Plate) { Border = new(0, 52, 0, 52), Margin = new(4, 14, 20, 14) };
        yield return new("puzzle/skillRing", 152, 152, Ring) { Margin = new(4, 10, 18, 10) };
        yield return new("puzzle/skillArc", 138, 138, Arc);
        yield return new("puzzle/skillButtonOn", 104, 104, canvas => SkillButton(canvas, "FFF1A8", "FFCB4E", "F59A2C", "C9601A"));
        yield return new("puzzle/skillButtonOff", 104, 104, canvas => SkillButton(canvas, "FFFAEC", "FCE9C2", "F0CE96", "B98A4A"));
        yield return new("puzzle/skillGlow", 220, 220, canvas => canvas.Glow(110, 110, 110, Ink.Hex("FFE45A"))) { PixelsPerUnit = 1 };
        yield return new("puzzle/basketOn", 112, 122, canvas => canvas.Button(0, 0, 112, 122, Tone.White, 28)) { Margin = new(4, 14, 18, 14) };
        yield return new("puzzle/basketOff", 112, 122, canvas => canvas.Button(0, 0, 112, 122, new(Ink.Hex("F7ECD8"), Ink.Hex("D6BE98")), 28)) { Margin = new(4, 14, 18, 14) };
        // Half of the line, 19 units, lies inside the box, and the blur of 14 softens it from
        // there. Borders of 80 hold the corners and the whole fade, so stretching does not change
        // its depth.
        yield return new("puzzle/frame", 240, 240, canvas => canvas.Blurred(14, () => canvas.Line(Shape.Box(0, 0, 240, 240, 30), 38, Ink.White)))
            { Border = new(80, 80, 80, 80), PixelsPerUnit = 1 };
        yield return new("puzzle/timerFrame", 184, 32, canvas => canvas.Groove(0, 0, 184, 32)) { Border = new(0, 16, 0, 16) };
        // Three units smaller than the frame on each side. The fixed ends of 14 cover the half
        // circles of 13; a bar shorter than both ends together, 28, has no middle left to shrink.
        yield return new("puzzle/timerBar", 178, 26, canvas => canvas.Filling(0, 0, 178, 26, Ink.Hex("4FCB9F"), Ink.Hex("B9DC52"))) { Border = new(0, 14, 0, 14) };
        yield return new("puzzle/timerBarLess", 178, 26, canvas => canvas.Filling(0, 0, 178, 26, Ink.Hex("FF5A4A"), Ink.Hex("FF9A3E"))) { Border = new(0, 14, 0, 14) };
    }

    /// <summary>
    /// Outline, shadow and gradient all follow from the arguments, so both sizes look alike: the
    /// outlines 7 and 14 give shadows of 4.9 and 9.8.
    /// </summary>
    static void Number(SKCanvas canvas, string text, float x, float y, float size, float outline) => canvas.Write(text, x, y, new(size)
    {
        Outline = Rim, OutlineWidth = outline, ShadowDown = outline * 0.7f,
        Shader = Light.Down(y - size * 0.4f, y + size * 0.42f, Ink.Hex("FFF6B0"), Ink.Hex("FFC62E"), Ink.Hex("FF8A2A"))
    });

    static void Plate(SKCanvas canvas)
    {
        var rim = Shape.Pill(0, 0, 388, 100);
        canvas.Shadow(rim, 7, 7, Ink.Hex("4A2410", 0.32f));
        canvas.FillDown(rim, Ink.Hex("F0DCB8"), Ink.Hex("DDBF94"));
        var inside = Shape.Pill(4, 4, 380, 92);
        canvas.FillDown(inside, Ink.Hex("FFFDF8"), Ink.Hex("FFF1D8"));
        canvas.Inner(inside, 0, -3, 4, Ink.Hex("D9B988", 0.4f));
    }

    static void Ring(SKCanvas canvas)
    {
        var plate = Shape.Circle(76, 76, 76);
        canvas.Shadow(plate, 8, 8, Ink.Hex("4A2410", 0.38f));
        canvas.FillDown(plate, Ink.White, Ink.Hex("F3DFBC"));
        canvas.Inner(plate, 0, -4, 4, Ink.Hex("B98850", 0.45f));
        var track = Shape.Circle(76, 76, 62);
        // The wider line leaves a rim of one unit around the track. The track itself runs from
        // 54.5 to 69.5 from the middle, and this is where the arc has to fit.
        canvas.Line(track, 17, Ink.Hex("D9BE95"));
        canvas.Line(track, 15, Light.Down(0, 152, Ink.Hex("C3A274"), Ink.Hex("E6CFA8")));
    }

    /// <summary>The full ring; the gauge shows a part of it.</summary>
    static void Arc(SKCanvas canvas)
    {
        // A radius of 61.5 with a line of 15 ends at 69, exactly half the picture, so the arc
        // needs no margin. A thicker line would be cut off at the edge.
        var ring = Shape.Circle(69, 69, 61.5f);
        canvas.Line(ring, 15, Ink.Hex("E0761A", 0.5f));
        canvas.Line(ring, 14, Light.Across(0, 138, 138, 0, Ink.Hex("FFB62E"), Ink.Hex("FF7A3A"), Ink.Hex("F2584A")));
        canvas.Line(Shape.Circle(69, 69, 65), 3, Ink.White.Fade(0.5f));
    }

    static void SkillButton(SKCanvas canvas, string light, string middle, string deep, string shade)
    {
        var face = Shape.Circle(52, 52, 51);
        canvas.Shadow(face, 3, 3, Ink.Hex("7A3E14", 0.35f));
        // The light is centred above and to the left of the middle at (52, 52), which makes the
        // flat disc look domed.
        canvas.Fill(face, Light.Around(41, 36, 58, [Ink.Hex(light), Ink.Hex(middle), Ink.Hex(deep)], [0, 0.5f, 1]));
        canvas.Inner(face, 0, 3, 2, Ink.White.Fade(0.7f));
        canvas.Inner(face, 0, -4, 4, Ink.Hex(shade, 0.5f));
    }
}
