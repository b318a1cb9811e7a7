/*
 * Lists the lettering and light effects that mark the turning points of a play as recipes, each
 * with a key, a size and a painter. Word, Headline and Banner all end in Letter, which gives the
 * characters their rims and colours: Word makes one picture per character, Headline sets a row of
 * them into one picture, and Banner passes a whole phrase at once. Emblem and Burst use no
 * lettering and paint wreaths of rays.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Puzzle;

/// <summary>The big letters that open and close a play, each a picture of its own so that it can spring up alone.</summary>
sealed class CutIns : IRecipeBook
{
    public IEnumerable<Recipe> Recipes() =>
    [
        .. Word("start", "スタート！", 150, Tone.Coral),
        .. Word("clear", "だいせいこう", 128, Tone.Coral),
        .. Word("fever", "フィーバーフィニッシュ！", 104, new(Ink.Hex("FF5AA0"), Ink.Hex("A8246E"))),
        .. Word("wonderful", "すばらしい！", 122, Tone.Green),
        Headline("stageClear", "ステージクリア！", 58, Tone.Coral),
        Headline("result", "けっか", 72, Tone.Green),
        new("puzzle/feverEmblem", 420, 420, Emblem) { PixelsPerUnit = 1 },
        new("puzzle/feverBanner", 700, 150, Banner) { Margin = new(20, 10, 30, 10), PixelsPerUnit = 1.5f },
        new("puzzle/burst", 900, 900, Burst) { PixelsPerUnit = 0.75f }
    ];

    /// <summary>
    /// The key is the name plus the position of the character, so "start" with its five characters
    /// gives puzzle/start0 to puzzle/start4. A word of another length changes the set of keys.
    /// </summary>
    static IEnumerable<Recipe> Word(string name, string word, float size, Tone tone) => word.Select((letter, i) =>
    {
        var width = new Lettering(size).Width($"{letter}");
        // The centre at 0.575 of the size is half the height of 1.15, so a letter of size 150 sits
        // at 86.25 in a picture 172.5 high.
        return new Recipe($"puzzle/{name}{i}", width, size * 1.15f, canvas => Letter(canvas, $"{letter}", width / 2, size * 0.575f, size, tone))
        {
            Margin = new(size * 0.2f, size * 0.2f, size * 0.28f, size * 0.2f), PixelsPerUnit = 1.5f
        };
    });

    /// <summary>White with a golden foot, a broad rim in the colour, and a darker one around it.</summary>
    static void Letter(SKCanvas canvas, string text, float x, float y, float size, Tone tone)
    {
        // Painted from the outside in, as each layer covers the middle of the last. At size 150
        // the dark shape grows by 24.75 and the coloured one by 15, which leaves a dark ring of
        // 9.75.
        var rim = size * 0.1f;
        var glyph = new Lettering(size).Path(text, x, y);
        var outer = glyph.Grown(rim * 1.65f);
        canvas.Shadow(outer, size * 0.1f, size * 0.07f, Ink.Hex("5A2A14", 0.45f));
        // Joining the shape with a copy moved down thickens only its lower edge, like the side of
        // a solid letter.
        canvas.Fill(outer.Plus(outer.Moved(0, size * 0.05f)), tone.Edge.Darker(0.35f));
        var inner = glyph.Grown(rim);
        canvas.FillDown(inner, tone.Main.Lighter(0.15f), tone.Main, tone.Edge);
        canvas.Inner(inner, 0, 3, 1.5f, Ink.White.Fade(0.5f));
        canvas.Fill(glyph.Moved(0, size * 0.03f), tone.Edge.Fade(0.55f));
        canvas.Fill(glyph, Light.Down(y - size * 0.42f, y + size * 0.45f, Ink.White, Ink.White, Ink.Hex("FFE27A")));
    }

    /// <summary>The headline of a result, bent over its stars.</summary>
    static Recipe Headline(string name, string text, float y, Tone tone) => new($"puzzle/{name}", 680, 130, canvas =>
    {
        const float Size = 80, Bend = 4.6f, Radius = 940;
        for (var i = 0; i < text.Length; i++)
        {
            // Places are counted from the middle, so the row stays centred for odd and even
            // lengths. Three letters get -1, 0 and 1: the outer ones turn by 4.6 degrees, stand
            // about 75 units to the side and hang about 2 lower.
            var place = i - (text.Length - 1) / 2f;
            var (sin, cos) = MathF.SinCos(place * Bend * MathF.PI / 180);
            var letter = text[i].ToString();
            canvas.At(340 + sin * Radius, y + (1 - cos) * Radius * 0.7f, 1, place * Bend, () => Letter(canvas, letter, 0, 0, Size, tone));
        }
    }) { Margin = new(10, 10, 20, 10), PixelsPerUnit = 1.5f };

    /// <summary>The sign of a finish in fever: a golden pan in a wreath of light.</summary>
    static void Emblem(SKCanvas canvas)
    {
        // Sixteen steps of 22.5 degrees close the circle; a new count needs a new step. The glow
        // and the pan come later and hide the point where the rays meet.
        for (var i = 0; i < 16; i++)
            canvas.At(210, 210, 1, i * 22.5f, () => canvas.Fill(Shape.Polygon(new(0, 0), new(-22, -205), new(22, -205)),
                Light.Around(0, 0, 205, Ink.Hex("FFF3A0", 0.95f), Ink.Hex("FF8AC8", 0))));
        canvas.Glow(210, 210, 150, Ink.Hex("FFF6C8"));
        canvas.Sticker("1faa9", 210, 210, 190, 0, 9);
    }

    static void Banner(SKCanvas canvas)
    {
        const string text = "コンボフィーバー！";
        var style = new Lettering(78);
        Letter(canvas, text, 350, 75, style.Size, new(Ink.Hex("FF5AA0"), Ink.Hex("A8246E")));
    }

    static void Burst(SKCanvas canvas)
    {
        // Twenty steps of 18 degrees make the full turn. Each ray is about 10.7 degrees wide, so
        // gaps of about 7.3 stay open between them.
        for (var i = 0; i < 20; i++)
            canvas.At(450, 450, 1, i * 18, () => canvas.Fill(Shape.Polygon(new(0, 0), new(-42, -450), new(42, -450)),
                Light.Around(0, 0, 450, Ink.Hex("FFFDE0", 0.85f), Ink.Hex("FFF0B0", 0))));
    }
}
