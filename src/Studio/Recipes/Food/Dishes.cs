/*
 * Turns the rows of the dishes table into recipes for pictures of a served dish. Serve first
 * measures how much empty space can be cut off above the food, then hands over a closure that
 * paints in uncut coordinates. Paint draws the shadow on the table, then vessel, food and steam
 * from back to front. A first food that DishBook knows goes through PaintClay; others stand where
 * Helpings puts them. Top measures with the same Helpings and the same Ground, so a change to
 * where food stands must reach both measuring and painting.
 */
using SkiaSharp;
using Studio.Drawing;
using Studio.Tables;

namespace Studio.Recipes.Food;

/// <summary>Cooked dishes: one or two foods, served on a drawn plate, board or basket, with steam and a crumb.</summary>
sealed class Dishes : IRecipeBook
{
    /// <summary>
    /// A picture is 2 * Middle = 160 wide. Ground is the height of the plate's middle, and Height
    /// is the full height before the top is cut.
    /// </summary>
    const float Middle = 80, Ground = 112, Height = 150;

    /// <summary>Above the food.</summary>
    const float Air = 5;

    /// <summary>Pictures that already show a dish in its own bowl or glass; they stand on a saucer.</summary>
    static readonly HashSet<string> Served = ["1f35b", "1f35c", "1f367", "1f368", "1f371", "1f362", "1fad6"];

    /// <summary>
    /// Food that steams on a flat plate too. Top leaves these pictures uncut, because the steam
    /// rises nearly to the upper edge.
    /// </summary>
    static readonly HashSet<string> Hot = ["1f35c", "1f35b", "1fad6"];

    /// <summary>The one bowl that does not steam.</summary>
    const string Cold = "fruitpunch";

    /// <summary>Some that steam are built in, for the clip that plays before any download.</summary>
    const int BuiltIn = 6;

    /// <summary>
    /// The "or" belongs to the pattern, so the test for Cold applies to bowls and pots alike. Six
    /// of these rows are thus made twice, the second time as clip/dish0 to clip/dish5 in table
    /// order.
    /// </summary>
    public IEnumerable<Recipe> Recipes() =>
    [
        .. Things.Rows("dishes").Select(dish => Serve($"Cookings/cooking_{dish["id"]}.png", dish)),
        .. Things.Rows("dishes").Where(dish => dish["plate"] is "bowl" or "pot" && dish["art"] != Cold).Take(BuiltIn).Select((dish, i) => Serve($"clip/dish{i}", dish)),
    ];

    /// <summary>Flat food is seen as large as high food: the picture has no empty part above it. All stand on their tables in the same way.</summary>
    static Recipe Serve(string name, TableRow dish)
    {
        // The art column holds one or two names with a space between them.
        var (foods, plate) = (dish["art"].Split(' '), dish["plate"]);
        // Cut to a whole unit and never below zero. A top at 40.6 leaves 35.6 after the air, so 35
        // units go and the picture is 115 high. This runs when the recipe is made, not when it is
        // painted.
        var top = MathF.Floor(Math.Max(0, Top(foods, plate) - Air));
        // The pivot stays 75 units above the lower edge whatever is cut: with 30 units gone it is
        // 75 / 120 = 0.625, and 0.625 * 120 is 75 again.
        return new(name, 2 * Middle, Height - top, canvas =>
        {
            // Moves the uncut drawing up, so that the painters need not know of the cut.
            canvas.Translate(0, -top);
            Paint(canvas, foods, plate, Accent(dish["id"]));
        }) { PixelsPerUnit = 3, Pivot = new(0.5f, Height / 2 / (Height - top)) };
    }

    /// <summary>
    /// The order of the cases matters: bowls, pots and hot food need the full height for rim and
    /// steam, so they give 0 before any food is measured. Otherwise the highest food counts: one
    /// that fills 98 units on a plate with its foot at 120 has its top at 22.
    /// </summary>
    static float Top(string[] foods, string plate) =>
        plate is "bowl" or "pot" || foods.Any(Hot.Contains) ? 0
        : DishBook.Has(foods[0]) ? DishBook.Top(foods[0], Ground)
        : Helpings(foods, plate).Min(helping => helping.Foot - ClipArt.Get(helping.Food).Fit(helping.Width, helping.Height).Height);

    /// <summary>
    /// Takes the third character, so an id needs at least three; those without '2', '3' or '4'
    /// there get the last colour.
    /// </summary>
    static SKColor Accent(string id) => id[2] switch { '2' => Ink.Hex("E8604C"), '3' => Ink.Hex("4CA66B"), '4' => Ink.Hex("5B8DD9"), _ => Ink.Hex("F0A030") };

    static void Paint(SKCanvas canvas, string[] foods, string kind, SKColor accent)
    {
        canvas.Fill(Shape.Oval(Middle, Ground + 12, 78, 24), Light.Around(Middle, Ground + 12, 78, Ink.Hex("7A4A24", 0.4f), Ink.Hex("7A4A24", 0)));
        if (DishBook.Has(foods[0]))
        {
            // Here the first name alone decides, and it alone is drawn.
            PaintClay(canvas, foods[0], kind, accent);
            return;
        }
        // A basket gets a plate under it as well; its wall comes later.
        if (kind == "board") Board(canvas);
        else Plate(canvas, accent, Served.Contains(foods[0]));

        // Standing wants the middle of a picture, so half the fitted height is taken off the foot:
        // 98 high with its foot at 120 gives 71.
        foreach (var (food, x, foot, width, height) in Helpings(foods, kind))
            canvas.Standing(food, x, foot - ClipArt.Get(food).Fit(width, height).Height / 2, width, height);
        // After the food, so that the wall stands in front of its foot.
        if (kind == "basket") Basket(canvas);
        if (foods.Any(Hot.Contains)) Steam(canvas);
    }

    /// <summary>Where ready-made pictures stand, and the room that each may fill.</summary>
    static (string Food, float X, float Foot, float Width, float Height)[] Helpings(string[] foods, string kind)
    {
        var deep = kind == "basket";
        var foot = deep ? Ground - 16 : Ground + 8;
        // A pair stands left and right of the middle. The second is smaller, has its foot 10 units
        // lower and is drawn later, so it seems nearer. On a plate the feet are at 116 and 126, in
        // a basket at 92 and 102.
        return foods.Length == 1
            ? [(foods[0], Middle, foot, 104, deep ? 84 : 98)]
            : [(foods[0], Middle - 14, foot - 4, 88, deep ? 78 : 88), (foods[1], Middle + 34, foot + 6, 50, 52)];
    }

    static void PaintClay(SKCanvas canvas, string food, string kind, SKColor accent)
    {
        if (kind is "bowl" or "pot")
        {
            // The 74 is the middle of the bowl's rim in DeepBowl; both must move together. The
            // food is passed as an action because it has to be drawn between the far rim and the
            // near wall.
            DeepBowl(canvas, kind, accent, () => DishBook.Lay(canvas, food, Middle, 74, 1.3f));
            if (food != Cold) Steam(canvas);
            return;
        }
        if (kind == "board") Board(canvas);
        else Plate(canvas, accent, saucer: false);
        // The scale is DishBook's own for this food, the same that Top reckons with.
        DishBook.Lay(canvas, food, Middle, Ground);
    }

    static void Plate(SKCanvas canvas, SKColor accent, bool saucer)
    {
        float wide = saucer ? 66 : 76, flat = saucer ? 25 : 31;
        var rim = Shape.Oval(Middle, Ground, wide, flat);
        // The same oval 6 units lower shows below the rim as the plate's thickness.
        canvas.Fill(rim.Moved(0, 6), Ink.Hex("C9B6C8"));
        canvas.FillDown(rim, Ink.White, Ink.Hex("F1E9F0"));
        canvas.Line(Shape.Oval(Middle, Ground, wide - 5, flat - 2.5f), 2.2f, accent.Fade(0.75f));
        var hollow = Shape.Oval(Middle, Ground + 1, wide * 0.76f, flat * 0.7f);
        // Darker above and lighter below, the reverse of the rim, which makes it look sunk.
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
            // The grain runs from 0 to 160, past the slanted ends, and is clipped to the board.
            foreach (var y in (float[])[109, 117, 126])
                canvas.Line(Shape.Svg($"M0 {y} q40 -3 80 0 t80 0"), 1.4f, Ink.Hex("B07A42", 0.4f));
        });
    }

    static void Basket(SKCanvas canvas)
    {
        var wall = Shape.Svg($"M20 86 C50 98 110 98 140 86 L130 126 Q128 132 118 133 C96 136 64 136 42 133 Q32 132 30 126 Z");
        var tone = new Tone(Ink.Hex("E2AE6C"), Ink.Hex("A9703A"));
        Glaze(canvas, wall, tone);
        canvas.Inside(wall, () => Weave(canvas));
    }

    /// <summary>A bowl or a pot with ears, seen from above: its far rim, what is in it, its near wall.</summary>
    static void DeepBowl(SKCanvas canvas, string kind, SKColor accent, Action fill)
    {
        var tone = kind == "pot" ? new Tone(accent.Mix(Ink.Hex("8A5A44"), 0.35f), accent.Darker(0.5f)) : new Tone(accent.Lighter(0.2f), accent.Darker(0.3f));
        // Drawn before the body, which then covers the inner ends of the ears.
        if (kind == "pot")
            foreach (var side in (int[])[-1, 1]) canvas.Puffy(Shape.Box(Middle + side * 68 - 12, 78, 24, 15, 7), tone, 0.5f);
        var rim = Shape.Oval(Middle, 74, 66, 30);
        canvas.FillDown(rim, tone.Edge, tone.Main.Lighter(0.3f));
        canvas.FillDown(Shape.Oval(Middle, 74.5f, 61, 26.5f), Ink.Hex("D9C9D6"), Ink.White);
        fill();
        // The upper edge is the lower half of the rim's oval, so the wall hides food hanging below
        // the near rim and leaves the rest in sight.
        var wall = Shape.Svg($"M14 74 A66 30 0 0 0 146 74 C146 108 124 134 104 137 L56 137 C36 134 14 108 14 74 Z");
        Glaze(canvas, wall, tone);
        // Half of this stroke falls outside the wall and is clipped, which leaves a band of about
        // 3.5 along the rim.
        canvas.Inside(wall, () => canvas.Line(Shape.Svg($"M14 74 A66 30 0 0 0 146 74"), 7, Ink.White.Fade(0.92f)));
        canvas.Inside(wall, () => canvas.Line(Shape.Svg($"M14 87 A66 30 0 0 0 146 87"), 2.4f, Ink.White.Fade(0.55f)));
    }

    static void Glaze(SKCanvas canvas, SKPath wall, Tone tone)
    {
        canvas.Fill(wall, Light.Across(24, 80, 132, 134, tone.Main.Lighter(0.35f), tone.Main, tone.Edge));
        canvas.Inner(wall, -3, -4, 4, tone.Edge.Darker(0.3f).Fade(0.5f));
    }

    static void Weave(SKCanvas canvas)
    {
        // Strands are 8 long and 16 apart, and odd rows start 8 further right, so they fill the
        // gaps of the row above.
        for (var row = 0; row < 5; row++)
            for (float x = 14 + row % 2 * 8; x < 150; x += 16)
                canvas.Line(Shape.Svg($"M{x} {94 + row * 8} q4 -3 8 0"), 3, Ink.Hex("8A5424", 0.55f));
    }

    /// <summary>
    /// Each wisp climbs from 26 to 2 in two opposite bends, which is why Top must give 0 wherever
    /// this is called.
    /// </summary>
    static void Steam(SKCanvas canvas) => canvas.Blurred(1.6f, () =>
    {
        foreach (var x in (float[])[58, 80, 102])
            canvas.Line(Shape.Svg($"M{x} 26 q-7 -6 0 -12 t0 -12"), 4.5f, Ink.White.Fade(0.75f));
    });
}
