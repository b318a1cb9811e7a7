/*
 * Turns a table of named line drawings into one recipe each. Recipes pairs every name with its
 * path data, and Paint parses that text when the picture is painted, then strokes it in white over
 * a soft shadow. A new sign therefore needs only a row in the table, with coordinates that leave
 * room for the stroke in a square of 48.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>Small white signs for coloured buttons, 48 units large; the game may tint them: "glyph/home" and its siblings.</summary>
sealed class Glyphs : IRecipeBook
{
    /// <summary>
    /// Path data in SVG form, stroked and not filled, so even closed shapes such as the heart
    /// appear as outlines. Circles are made of two half arcs, because an arc that ends where it
    /// starts draws nothing: in "search" the arcs run from 31 to 9 and back, with radius 11. The
    /// strokes of one unit in "info" and "question" become dots through the width of the line.
    /// </summary>
    static readonly (string Name, string Lines)[] Signs =
    [
        ("home", "M8 23 L24 9 L40 23 M13 20 L13 39 L35 39 L35 20 M24 39 L24 29"),
        ("left", "M30 9 L15 24 L30 39"),
        ("right", "M18 9 L33 24 L18 39"),
        ("up", "M9 30 L24 15 L39 30"),
        ("down", "M9 18 L24 33 L39 18"),
        ("check", "M9 25 L20 36 L40 13"),
        ("close", "M12 12 L36 36 M36 12 L12 36"),
        ("plus", "M24 10 L24 38 M10 24 L38 24"),
        ("minus", "M10 24 L38 24"),
        ("menu", "M9 13 L39 13 M9 24 L39 24 M9 35 L39 35"),
        ("search", "M31 20 A11 11 0 1 1 9 20 A11 11 0 1 1 31 20 M29 29 L39 39"),
        ("sort", "M15 10 L15 38 M8 31 L15 38 L22 31 M33 38 L33 10 M26 17 L33 10 L40 17"),
        ("refresh", "M38 24 A14 14 0 1 1 33 13 M34 5 L34 14 L25 14"),
        ("share", "M24 30 L24 7 M16 14 L24 7 L32 14 M12 23 L9 23 L9 40 L39 40 L39 23 L36 23"),
        ("copy", "M17 15 L17 8 L39 8 L39 31 L32 31 M9 16 L31 16 L31 40 L9 40 Z"),
        ("sound", "M8 19 L14 19 L23 11 L23 37 L14 29 L8 29 Z M30 18 Q35 24 30 30 M35 12 Q44 24 35 36"),
        ("mute", "M8 19 L14 19 L23 11 L23 37 L14 29 L8 29 Z M31 18 L42 30 M42 18 L31 30"),
        ("play", "M15 10 L37 24 L15 38 Z"),
        ("pause", "M16 11 L16 37 M32 11 L32 37"),
        ("info", "M24 21 L24 37 M24 11 L24 12"),
        ("question", "M15 17 Q15 9 24 9 Q33 9 33 17 Q33 22 27 24 Q24 26 24 30 M24 38 L24 39"),
        ("person", "M32 16 A8 8 0 1 1 16 16 A8 8 0 1 1 32 16 M9 39 Q10 28 24 28 Q38 28 39 39"),
        ("friends", "M25 17 A7 7 0 1 1 11 17 A7 7 0 1 1 25 17 M5 38 Q6 28 18 28 Q30 28 31 38 M30 11 Q38 12 37 18 Q36 23 31 24 M36 29 Q43 31 43 38"),
        ("mail", "M7 12 L41 12 L41 36 L7 36 Z M8 14 L24 26 L40 14"),
        ("bin", "M9 13 L39 13 M19 13 L19 8 L29 8 L29 13 M13 14 L15 40 L33 40 L35 14 M21 21 L21 33 M27 21 L27 33"),
        ("pencil", "M10 38 L13 28 L31 10 L38 17 L20 35 Z M27 14 L34 21"),
        ("heart", "M24 39 C4 25 8 10 17 10 Q22 10 24 16 Q26 10 31 10 C40 10 44 25 24 39 Z"),
        ("download", "M24 8 L24 30 M15 22 L24 31 L33 22 M9 40 L39 40"),
        ("exchange", "M8 16 L38 16 M31 9 L38 16 L31 23 M40 32 L10 32 M17 25 L10 32 L17 39"),
        ("clock", "M40 24 A16 16 0 1 1 8 24 A16 16 0 1 1 40 24 M24 14 L24 24 L31 28"),
    ];

    public IEnumerable<Recipe> Recipes() => Signs.Select(sign => new Recipe($"glyph/{sign.Name}", 48, 48, canvas => Paint(canvas, sign.Lines)));

    static void Paint(SKCanvas canvas, string lines)
    {
        // The parser returns null for text it cannot read, and the ! only quiets the compiler, so
        // each entry in Signs has to be valid path data.
        var path = SKPath.ParseSvgPathData(lines)!;
        // The outline is as wide as the line painted next, so the shadow has its exact form.
        canvas.Shadow(path.Outlined(6), 2, 1.2f, Ink.Shade.Fade(0.4f));
        canvas.Line(path, 6, Ink.White);
    }
}
