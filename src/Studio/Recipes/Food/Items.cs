/*
 * Lists the pictures of things that can be owned, painted from ready-made art, from Signs or from
 * the shapes below. The painters share one square of 128 units with its middle near (64, 62). One
 * painter can therefore serve several recipes: boosters appear under two names, and tokens in two
 * sizes.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Food;

/// <summary>What a player can own besides food: currencies, hearts, boosters and tokens.</summary>
sealed class Items : IRecipeBook
{
    public IEnumerable<Recipe> Recipes()
    {
        yield return Large("1_1", canvas => canvas.Standing("1f48e", 64, 62, 108, 96));
        yield return Large("1_2", PaintCrystals);
        yield return Large("2_1", canvas => canvas.Standing("2764-fe0f", 64, 62, 108, 100));
        // Signs are drawn around the origin, so they are moved to the middle and enlarged here.
        yield return Large("6_1", canvas => canvas.At(64, 62, 1.4f, 0, () => Signs.Coin(canvas)));

        (string Id, Action<SKCanvas> Paint)[] boosters =
        [
            ("101000001", canvas => canvas.At(64, 66, 1.5f, 0, () => Signs.Swap(canvas))),
            ("101100001", canvas => canvas.Standing("1f50d", 64, 62, 106, 104)),
            ("101200001", canvas => canvas.At(64, 64, 1.5f, 0, () => Signs.Shuffle(canvas))),
            ("101300001", canvas => canvas.Standing("1f425", 64, 62, 106, 104)),
        ];
        foreach (var (id, paint) in boosters)
        {
            // The item list and the puzzle each get a file of their own from the same painter.
            yield return Large($"4_{id}", paint);
            yield return Picture($"Puzzle/Skills/IconSkill_{id}.png", paint);
        }
        yield return Picture("Puzzle/Skills/IconSkill_10002.png", canvas => canvas.Standing("1f373", 64, 62, 106, 104));

        (string Id, Action<SKCanvas> Paint)[] tokens =
        [
            ("10000001", canvas => canvas.Standing("1f36a", 64, 62, 108, 104)),
            ("20000001", canvas => PaintToken(canvas, new(Ink.Hex("FFA98A"), Ink.Hex("D2603F")), "1f37d-fe0f")),
            ("21040101", canvas => PaintToken(canvas, new(Ink.Hex("9FE0C8"), Ink.Hex("3E9E86")), "1f95a")),
        ];
        foreach (var (id, paint) in tokens)
        {
            yield return Picture($"Token/large_token_{id}.png", paint);
            // The painter still works in 128 units; 0.375 * 128 = 48 brings it down to this
            // picture's size.
            yield return new($"Token/token_{id}.png", 48, 48, canvas => canvas.At(0, 0, 0.375f, 0, () => paint(canvas)));
        }
    }

    static Recipe Large(string id, Action<SKCanvas> paint) => Picture($"Items/large_{id}.png", paint);

    static Recipe Picture(string name, Action<SKCanvas> paint) => new(name, 128, 128, paint);

    static void PaintCrystals(SKCanvas canvas)
    {
        // The two at the back come first, leaning apart by 12 degrees, so that the upright one
        // covers their inner edges.
        canvas.Art("1f48e", 88, 50, 62, 56, 12);
        canvas.Art("1f48e", 40, 54, 62, 56, -12);
        canvas.Standing("1f48e", 64, 78, 78, 70);
    }

    /// <summary>A coin in its event's colour, with the event's sign on it.</summary>
    internal static void PaintToken(SKCanvas canvas, Tone tone, string sign)
    {
        var disc = Shape.Circle(64, 62, 56);
        canvas.Shadow(disc, 5, 5, Ink.Shade.Fade(0.3f));
        // A copy 3 units lower shows as the coin's thickness.
        canvas.Fill(disc.Moved(0, 3), tone.Edge);
        canvas.Fill(disc, Light.Across(20, 12, 108, 112, tone.Main.Lighter(0.55f), tone.Main, tone.Edge));
        canvas.Inner(disc, 4, 5, 3, Ink.White.Fade(0.7f));
        var hollow = Shape.Circle(64, 62, 42);
        // Darker at the upper left, against the light on the disc, so the middle looks pressed in.
        canvas.Fill(hollow, Light.Across(30, 30, 98, 98, tone.Main.Mix(tone.Edge, 0.45f), tone.Main.Lighter(0.3f)));
        canvas.Inner(hollow, 3, 4, 4, tone.Edge.Darker(0.4f).Fade(0.6f));
        canvas.Art(sign, 64, 61, 64, 64);
    }
}
