using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Food;

/// <summary>Cooked dishes: one or two foods, served on a drawn plate, board or basket, with steam and a crumb.</summary>
sealed class Dishes : IRecipeBook
{
    const float Middle = 80, Ground = 118;

    /// <summary>Pictures that already show a dish in its own bowl or glass; they stand on a saucer.</summary>
    static readonly HashSet<string> Served =
        ["1f35a", "1f35b", "1f35c", "1f35d", "1f372", "1f964", "1f367", "1f368", "1f371", "1f375", "2615", "1f377", "1f36e", "1f362", "1fad6"];

    static readonly HashSet<string> Hot = ["1f35c", "1f372", Soup, "1f375", "2615", "1f35a", "1fad6"];

    /// <summary>A bowl of soup is drawn: it takes the colour of what swims in it.</summary>
    const string Soup = "1f963";

    static readonly Dictionary<string, SKColor> SoupColors = new()
    {
        ["1f345"] = Ink.Hex("F0593A"), ["1f9c5"] = Ink.Hex("D98A3C"), ["1f33d"] = Ink.Hex("FFD45A"),
    };

    public IEnumerable<Recipe> Recipes() => Things.Rows("dishes").Select(dish =>
        new Recipe($"Cookings/cooking_{dish["id"]}.png", 160, 150, canvas => Paint(canvas, dish["art"].Split(' '), dish["plate"], Accent(dish["id"]))));

    static SKColor Accent(string id) => id[2] switch { '2' => Ink.Hex("E8604C"), '3' => Ink.Hex("4CA66B"), '4' => Ink.Hex("5B8DD9"), _ => Ink.Hex("F0A030") };

    static void Paint(SKCanvas canvas, string[] foods, string kind, SKColor accent)
    {
        bool served = Served.Contains(foods[0]);
        canvas.Fill(Shape.Oval(Middle, Ground + 8, 78, 20), Light.Around(Middle, Ground + 8, 78, Ink.Hex("7A4A24", 0.4f), Ink.Hex("7A4A24", 0)));
        if (kind == "board") Board(canvas);
        else Plate(canvas, accent, served);

        if (foods[0] == Soup)
        {
            PaintSoup(canvas, foods[1], accent);
            return;
        }
        bool deep = !served && kind is "bowl" or "pot" or "basket";
        float foot = deep ? Ground - 22 : Ground + 2;
        if (foods.Length == 1) Put(canvas, foods[0], Middle, foot, 104, deep ? 84 : 98);
        else
        {
            Put(canvas, foods[0], Middle - 14, foot - 4, 88, deep ? 78 : 88);
            Put(canvas, foods[1], Middle + 34, foot + 6, 50, 52);
        }
        if (deep) Vessel(canvas, kind, accent);
        else Crumb(canvas, accent);
        if (foods.Any(Hot.Contains)) Steam(canvas);
    }

    static void PaintSoup(SKCanvas canvas, string food, SKColor accent)
    {
        canvas.FillDown(Shape.Oval(Middle, 82, 62, 17), Ink.White, accent.Lighter(0.5f));
        var soup = Shape.Oval(Middle, 84, 55, 13);
        var color = SoupColors.GetValueOrDefault(food, accent);
        canvas.FillDown(soup, color.Darker(0.12f), color.Lighter(0.2f));
        canvas.Inside(Shape.Box(0, 0, 160, 90), () => canvas.Art(food, Middle - 6, 70, 62, 56, -8));
        canvas.Puffy(Shape.Oval(112, 84, 5, 2.5f), Tone.Green, 0.3f);
        Vessel(canvas, "bowl", accent);
        Steam(canvas);
    }

    static void Put(SKCanvas canvas, string food, float x, float foot, float width, float height) =>
        canvas.Standing(food, x, foot - ClipArt.Get(food).Fit(width, height).Height / 2, width, height);

    static void Plate(SKCanvas canvas, SKColor accent, bool saucer)
    {
        float wide = saucer ? 66 : 76, flat = saucer ? 19 : 24;
        var rim = Shape.Oval(Middle, Ground, wide, flat);
        canvas.Fill(rim.Moved(0, 6), Ink.Hex("C9B6C8"));
        canvas.FillDown(rim, Ink.White, Ink.Hex("F1E9F0"));
        canvas.Line(Shape.Oval(Middle, Ground, wide - 5, flat - 2.5f), 2.2f, accent.Fade(0.75f));
        var hollow = Shape.Oval(Middle, Ground + 1, wide * 0.76f, flat * 0.7f);
        canvas.FillDown(hollow, Ink.Hex("E4D8E2"), Ink.Hex("FBF7FA"));
    }

    static void Board(SKCanvas canvas)
    {
        var top = Shape.Svg($"M22 102 L138 102 Q146 102 149 109 L155 126 Q157 134 148 134 L12 134 Q3 134 5 126 L11 109 Q14 102 22 102 Z");
        canvas.Fill(top.Moved(0, 7), Ink.Hex("9A6230"));
        canvas.FillDown(top, Ink.Hex("EDC08A"), Ink.Hex("D9A266"));
        canvas.Inner(top, 0, 2, 1.5f, Ink.Hex("FFE6C0", 0.9f));
        canvas.Inside(top, () =>
        {
            foreach (float y in (float[])[109, 117, 126])
                canvas.Line(Shape.Svg($"M0 {y} q40 -3 80 0 t80 0"), 1.4f, Ink.Hex("B07A42", 0.4f));
        });
    }

    /// <summary>The near wall of a deep vessel hides the foods' feet.</summary>
    static void Vessel(SKCanvas canvas, string kind, SKColor accent)
    {
        var wall = kind switch
        {
            "basket" => Shape.Svg($"M20 86 C50 98 110 98 140 86 L130 122 Q128 128 118 129 C96 132 64 132 42 129 Q32 128 30 122 Z"),
            _ => Shape.Svg($"M18 82 C48 96 112 96 142 82 C142 108 124 128 104 130 L56 130 C36 128 18 108 18 82 Z"),
        };
        var tone = kind switch
        {
            "basket" => new Tone(Ink.Hex("E2AE6C"), Ink.Hex("A9703A")),
            "pot" => new Tone(accent.Lighter(0.1f), accent.Darker(0.4f)),
            _ => new Tone(accent.Lighter(0.25f), accent.Darker(0.3f)),
        };
        canvas.Fill(wall, Light.Across(24, 80, 132, 130, tone.Main.Lighter(0.35f), tone.Main, tone.Edge));
        canvas.Inside(wall, () =>
        {
            if (kind == "basket") Weave(canvas);
            else canvas.Line(Shape.Svg($"M18 96 C48 110 112 110 142 96"), 4, Ink.White.Fade(0.6f));
        });
        canvas.Inner(wall, 0, 3, 1.6f, Ink.White.Fade(0.8f));
        canvas.Inner(wall, -3, -4, 4, tone.Edge.Darker(0.3f).Fade(0.5f));
    }

    static void Weave(SKCanvas canvas)
    {
        for (int row = 0; row < 5; row++)
            for (float x = 14 + row % 2 * 8; x < 150; x += 16)
                canvas.Line(Shape.Svg($"M{x} {94 + row * 8} q4 -3 8 0"), 3, Ink.Hex("8A5424", 0.55f));
    }

    static void Crumb(SKCanvas canvas, SKColor accent)
    {
        canvas.Puffy(Shape.Circle(26, 124, 3), new(accent.Lighter(0.3f), accent), 0.3f);
        canvas.Puffy(Shape.Svg($"M134 120 q7 -6 12 0 q-6 5 -12 0 Z"), new(Ink.Hex("8FD05E"), Ink.Hex("4E9A38")), 0.3f);
    }

    static void Steam(SKCanvas canvas) => canvas.Blurred(1.6f, () =>
    {
        foreach (float x in (float[])[58, 80, 102])
            canvas.Line(Shape.Svg($"M{x} 30 q-7 -7 0 -13 t0 -13"), 4.5f, Ink.White.Fade(0.75f));
    });
}
