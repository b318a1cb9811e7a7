/*
 * Makes one wall picture for each row of the table, from story/wall2 to story/wall5. Recipes gives
 * each a closure that paints in a fixed order inside one blur: the striped valance, the shading of
 * its folds, then three plates. The row's cloth colour ties them together, lightened for the
 * valance and as a ring on each plate.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Stories;

/// <summary>What hangs on the wall of the stories' kitchen, so that it belongs to the country in which a story is told: a valance and painted plates.</summary>
sealed class WallPictures : IRecipeBook
{
    const float Width = 750, Height = 430, Stripe = 50;

    /// <summary>
    /// Recipes reads Foods by position, so a row needs three entries: the first lies on the large
    /// plate, the other two on the small ones.
    /// </summary>
    static readonly (int Country, string Cloth, string[] Foods)[] Walls =
    [
        (2, "5F78BE", ["1f363", "1f361", "1f338"]),
        (3, "4FA26C", ["1f355", "1f345", "1fad2"]),
        (4, "EE8FB0", ["1f950", "1f347", "1f339"]),
        (5, "E8584C", ["1f354", "1f369", "1f33d"]),
    ];

    public IEnumerable<Recipe> Recipes() => Walls.Select(wall => new Recipe($"story/wall{wall.Country}", Width, Height, canvas => canvas.Blurred(1.2f, () =>
    {
        Valance(canvas, Ink.Hex(wall.Cloth).Lighter(0.12f));
        // SrcATop shows the folds only where something is already painted, so this step has to
        // follow the valance and precede the plates, which would otherwise be shaded too.
        canvas.Layer(() => StoryPages.Fold(canvas), mode: SKBlendMode.SrcATop);
        foreach (var (food, x, y, radius) in new[] { (wall.Foods[0], 362f, 178f, 66f), (wall.Foods[1], 306, 318, 46), (wall.Foods[2], 418, 318, 46) })
            Plate(canvas, food, x, y, radius, Ink.Hex(wall.Cloth));
    })) { PixelsPerUnit = 1.5f });

    static void Valance(SKCanvas canvas, SKColor cloth)
    {
        // 750 / 50 gives 15 stripes, an odd number, so the first and the last both have the
        // cloth's colour.
        for (var i = 0; i < Width / Stripe; i++)
        {
            var part = Shape.Box(i * Stripe, -30, Stripe, 82).Plus(Shape.Oval((i + 0.5f) * Stripe, 52, Stripe / 2, 20));
            var color = i % 2 == 0 ? cloth : Ink.Hex("FFF8EC");
            canvas.Shadow(part, 7, 7, Ink.Hex("7A3E14", 0.3f), 3);
            canvas.FillDown(part, color.Darker(0.12f), color, color.Lighter(0.12f));
            canvas.Inner(part, -1.5f, -3, 3, Ink.Hex("7A3E14", 0.22f));
        }
    }

    static void Plate(SKCanvas canvas, string food, float x, float y, float radius, SKColor cloth)
    {
        var plate = Shape.Circle(x, y, radius);
        canvas.Shadow(plate, 8, 7, Ink.Hex("7A3E14", 0.4f), 4);
        canvas.FillDown(plate, Ink.White, Ink.Hex("F3E9E4"));
        canvas.Line(Shape.Circle(x, y, radius * 0.9f), radius * 0.07f, cloth.Fade(0.85f));
        var hollow = Shape.Circle(x, y, radius * 0.74f);
        canvas.FillDown(hollow, Ink.Hex("F1E4DA"), Ink.Hex("FFFCF6"));
        canvas.Inner(hollow, 0, 3, 3, Ink.Hex("B08A6A", 0.35f));
        canvas.Art(food, x, y, radius * 1.15f, radius * 1.15f, 0, 0.2f);
    }
}
