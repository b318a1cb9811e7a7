/*
 * Gathers pictures that are neither buttons nor frames, from small signs to a whole page
 * background. Recipes lists them with sizes and margins, and variants in other colours share a
 * painter, as the two hollow stars and the two locks do. Most painters work from back to front:
 * shadow or rim, body, then inner shade. Pattern is both a picture of its own and a layer within
 * Surround, so a change to it alters both. Large backgrounds and soft lights have a lower
 * PixelsPerUnit.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Widgets;

/// <summary>Stars, ticks, locks, footprints and the patterns of the page.</summary>
sealed class Marks : IRecipeBook
{
    static readonly string[] PatternFoods = ["1f353", "riceball", "1f950", "1f369", "1f35c", "1f34b"];

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("ui/starOff", 60, 60, canvas => StarHollow(canvas, Ink.Hex("D9C3A0"), Ink.Hex("E9D7B8"), Ink.White));
        yield return new("ui/starLocked", 60, 60, canvas => StarHollow(canvas, Ink.Hex("A9C8DC"), Ink.Hex("BCD8E8"), Ink.White.Fade(0.8f)));
        yield return new("ui/lock", 48, 56, canvas => Lock(canvas, Ink.Hex("8FB4CF"), Ink.Hex("6F98B8")));
        yield return new("ui/lockBrown", 48, 56, canvas => Lock(canvas, Ink.Hex("B98F66"), Ink.Hex("8A6240")));
        yield return new("ui/tick", 60, 54, canvas => Sign(canvas, Shape.Svg($"M10 28 L24 41 L50 11"), Tone.Green));
        yield return new("ui/cross", 50, 50, canvas => Sign(canvas, Shape.Svg($"M12 12 L38 38 M38 12 L12 38"), Tone.Coral));
        yield return new("ui/footprint", 56, 60, canvas => Paw(canvas)) { Margin = new(4, 4, 8, 4) };
        yield return new("ui/guide", 100, 112, Guide) { Margin = new(10, 12, 18, 12) };
        yield return new("ui/dusk", 750, 330, static canvas => canvas.FillDown(Shape.Box(0, 0, 750, 330), Ink.Hex("5A2F18", 0), Ink.Hex("5A2F18", 0.5f))) { PixelsPerUnit = 1 };
        // Glint and Glow are given their centre first; the glow's radius of 128 reaches exactly to
        // the edges of its 256 units.
        yield return new("ui/twinkle", 48, 48, canvas => canvas.Glint(24, 22, 18));
        yield return new("ui/glow", 256, 256, canvas => canvas.Glow(128, 128, 128, Ink.White)) { PixelsPerUnit = 1 };
        yield return new("ui/shine", 120, 240, Shine) { PixelsPerUnit = 1 };
        yield return new("ui/underline", 20, 5, canvas => canvas.Fill(Shape.Pill(0, 0, 20, 5), Tone.Blue.Main)) { Border = new(2, 3, 2, 3) };
        // The stitches start at 4 and run for 182, so 4 units stay free at the right end as well.
        yield return new("ui/lineDotted", 190, 6, canvas => canvas.Stitches(4, 3, 182));
        yield return new("ui/frameGold", 80, 80, FrameGold) { Border = new(30, 30, 30, 30), Margin = new(10, 10, 10, 10) };
        yield return new("ui/frameGreen", 80, 80, FrameGreen) { Border = new(30, 30, 30, 30), Margin = new(4, 4, 14, 4) };
        yield return new("ui/pattern", 264, 264, Pattern) { PixelsPerUnit = 1.5f };
        yield return new("ui/surround", 264, 264, Surround) { PixelsPerUnit = 1.5f };
        // Ten stripes of 75 fill the width of 750 from edge to edge, so there is a margin only
        // below, for the shadow.
        yield return new("ui/awning", 750, 140, Awning) { Margin = new(0, 0, 24, 0) };
        yield return new("ui/page", 750, 1334, Page) { PixelsPerUnit = 1 };
    }

    static void StarHollow(SKCanvas canvas, SKColor top, SKColor bottom, SKColor light)
    {
        var star = Shape.Star(30, 32, 23);
        // The light copy lies 1.5 lower and shows only below the star; together with the shade
        // inside the upper edge it makes the star look pressed in.
        canvas.Fill(star.Moved(0, 1.5f), light);
        canvas.FillDown(star, top, bottom);
        canvas.Inner(star, 0, 2.5f, 2, top.Darker(0.5f).Fade(0.5f));
    }

    static void Lock(SKCanvas canvas, SKColor light, SKColor deep)
    {
        // The ends of the shackle reach down to 26 while the body starts at 22, so the body has to
        // be painted afterwards to hide them.
        canvas.Line(Shape.Svg($"M14 26 L14 17 C14 4 34 4 34 17 L34 26"), 7, Light.Down(4, 28, light, deep));
        var body = Shape.Box(5, 22, 38, 30, 9);
        canvas.FillDown(body, light, deep);
        canvas.Inner(body, 0, 2, 1.5f, Ink.White.Fade(0.55f));
        // The keyhole is a circle joined with a slot into one shape, since two translucent fills
        // would be brighter where they overlap.
        canvas.Fill(Shape.Circle(24, 35, 4.5f).Plus(Shape.Box(22, 35, 4, 10, 2)), Ink.White.Fade(0.92f));
    }

    static void Sign(SKCanvas canvas, SKPath path, Tone tone)
    {
        // The widest stroke, 17, reaches 8.5 beyond the path on either side, so a path has to keep
        // that distance from the picture's edge: the tick starts at 10 and so reaches 1.5.
        canvas.Shadow(path.Outlined(12), 3, 2.5f, Ink.Shade.Fade(0.35f));
        canvas.Line(path, 17, Ink.White);
        // 11 over 17 leaves a white rim of 3. The light runs between the path's own top and
        // bottom, 11 to 41 for the tick, so it fits whatever path is passed.
        canvas.Line(path, 11, Light.Down(path.Bounds.Top, path.Bounds.Bottom, tone.Main.Lighter(0.15f), tone.Edge));
    }

    /// <summary>The paw that walks across loading screens.</summary>
    static void Paw(SKCanvas canvas)
    {
        // Pad and toes are joined into one shape so that they share one shadow and one run of
        // colour from top to bottom.
        var paw = Shape.Svg($"M28 28 C38 28 46 40 44 49 C42 57 34 54 28 54 C22 54 14 57 12 49 C10 40 18 28 28 28 Z")
            .Plus(Shape.Oval(9, 27, 6, 8)).Plus(Shape.Oval(21, 14, 6.5f, 9)).Plus(Shape.Oval(36, 14, 6.5f, 9)).Plus(Shape.Oval(47, 27, 6, 8));
        canvas.Shadow(paw, 2, 2, Ink.Shade.Fade(0.35f));
        canvas.FillDown(paw, Ink.White, Ink.Hex("FFF0D6"));
    }

    /// <summary>The arrow that leads newcomers by the hand; it points up.</summary>
    static void Guide(SKCanvas canvas)
    {
        var arrow = Shape.Svg($"M50 10 L88 52 L66 52 L66 100 L34 100 L34 52 L12 52 Z").Grown(6);
        // The shadow is cast from the larger white shape and not from the arrow, or the white rim
        // would cover most of it.
        canvas.Shadow(arrow.Grown(7), 6, 6, Ink.Hex("5A2A14", 0.42f));
        canvas.Fill(arrow.Grown(7), Ink.White);
        canvas.FillDown(arrow, Ink.Hex("FFA24A"), Tone.Coral.Main, Tone.Coral.Edge);
        canvas.Inner(arrow, 0, 3, 2, Ink.White.Fade(0.6f));
        canvas.Inner(arrow, 0, -4, 3, Tone.Coral.Edge.Darker(0.2f).Fade(0.5f));
    }

    static void Shine(SKCanvas canvas)
    {
        // The strip leans 40 units to the left on its way down. Its corners span 10 to 110, which
        // keeps 10 units on either side for the blur.
        var strip = Shape.Polygon(new(50, 0), new(110, 0), new(70, 240), new(10, 240));
        canvas.Blurred(5, () => canvas.Fill(strip, Light.Across(10, 0, 110, 0, Ink.White.Fade(0), Ink.White.Fade(0.85f), Ink.White.Fade(0))));
    }

    static void FrameGold(SKCanvas canvas)
    {
        // Taking the smaller box away leaves the middle open, so what is framed shows through. The
        // inner corner is 26 - 6 = 20, which keeps the band equally wide around the bends.
        var ring = Shape.Box(0, 0, 80, 80, 26).Minus(Shape.Box(6, 6, 68, 68, 20));
        canvas.Shadow(ring, 0, 5, Ink.Hex("FFD21F", 0.9f));
        canvas.FillDown(ring, Ink.Hex("FFE46A"), Ink.Hex("F7A92E"));
        canvas.Inner(ring, 0, 1.5f, 1, Ink.White.Fade(0.8f));
    }

    static void FrameGreen(SKCanvas canvas)
    {
        var ring = Shape.Box(0, 0, 80, 80, 26).Minus(Shape.Box(7, 7, 66, 66, 20));
        canvas.Shadow(ring, 4, 4, Ink.Shade.Fade(0.25f));
        canvas.FillDown(ring, Tone.Green.Main.Lighter(0.15f), Tone.Green.Edge);
    }

    /// <summary>Food shapes in white that repeat without a seam; the game sets how strong they are.</summary>
    static void Pattern(SKCanvas canvas)
    {
        // SrcIn keeps the transparency of the artwork and replaces its colours with white, so only
        // the silhouette is left.
        var white = SKColorFilter.CreateBlendMode(Ink.White, SKBlendMode.SrcIn);
        // Three steps of 88 make up the picture's 264. A food of 54, turned by at most 28 degrees,
        // reaches about 37 from the middle of its cell and the cell's edge is 44 away, so nothing
        // is cut off where copies meet.
        const float Step = 88;
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if ((row + column) % 3 != 2) // a diagonal of gaps keeps it airy
                    canvas.Art(PatternFoods[(row * 2 + column) % PatternFoods.Length], Step * (column + 0.5f), Step * (row + 0.5f), 54, 54, (row - column) * 14, 0, white);
    }

    /// <summary>The table on which the game lies, where its window is wider or higher.</summary>
    static void Surround(SKCanvas canvas)
    {
        // One unit larger than the picture on each side, so no softened edge shows as a line when
        // copies lie next to each other.
        canvas.Fill(Shape.Box(-1, -1, 266, 266), Ink.Hex("F4CF9C"));
        // The layer fades the pattern as a whole, so Pattern itself can paint in full white.
        canvas.Layer(() => Pattern(canvas), alpha: 0.3f);
    }

    static void Awning(SKCanvas canvas)
    {
        const float Width = 75;
        // The round end is centred at 112 and 28 deep, so it ends at 140, the picture's height.
        // The box starts at -20 to keep the upper edge and its shading out of sight.
        SKPath Stripe(int index) => Shape.Box(index * Width, -20, Width, 132).Plus(Shape.Oval(index * Width + Width / 2, 112, Width / 2, 28));
        // All shadows come before the first stripe; in a single loop each shadow would fall on the
        // stripe to its left.
        for (var i = 0; i < 10; i++) canvas.Shadow(Stripe(i), 9, 7, Ink.Hex("7A3E14", 0.26f), 3);
        for (var i = 0; i < 10; i++)
        {
            var color = i % 2 == 0 ? Ink.Hex("F2705A") : Ink.Hex("FFF6E6");
            canvas.Fill(Stripe(i), Light.Down(0, 140, color.Darker(0.2f), color, color.Lighter(0.1f), color.Darker(0.07f)));
            canvas.Inner(Stripe(i), -1.5f, -3, 3, Ink.Hex("7A3E14", 0.25f));
            canvas.Inner(Stripe(i), 2, 0, 1.5f, Ink.White.Fade(0.35f));
        }
    }

    static void Page(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(0, 0, 750, 1334), Light.Down(0, 1334, Ink.Hex("FFEFD4"), Ink.Hex("FBD9A6"), Ink.Hex("F2BF82")));
        // Starting at -18.75 cuts the first band in half. The eleventh starts at 731.25 and is cut
        // the same way, so both sides of the page look alike.
        for (var x = -18.75f; x < 750; x += 75) canvas.Fill(Shape.Box(x, 0, 37.5f, 1334), Ink.White.Fade(0.14f));
        // The glow comes after the bands, so it softens them in the upper left corner.
        canvas.Glow(140, 150, 420, Ink.Hex("FFFBE8"), 0.8f);
    }
}
