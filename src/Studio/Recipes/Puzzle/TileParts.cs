/*
 * Draws the layers that go under or over a tile: two kinds of shadow, a glow, a cover and a golden
 * line. Part gives them all the same frame and margin, so they line up with one another when laid
 * on the same spot. The shadows start from the tile's full outline, while the cover also needs the
 * face from TileArt to treat front and sides differently.
 */
using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Food;

namespace Studio.Recipes.Puzzle;

/// <summary>What lies around a tile's picture: shadows, and the glow of a chosen one.</summary>
sealed class TileParts : IRecipeBook
{
    const float Width = 75, Height = 125, Corner = 14;

    public IEnumerable<Recipe> Recipes()
    {
        yield return Part("puzzle/tileShadowLow", canvas => canvas.Shadow(Block(), 12, 9, Ink.Hex("7A3E14", 0.34f), 5));
        yield return Part("puzzle/tileShadow", canvas =>
        {
            canvas.Shadow(Block(), 8, 5, Ink.Hex("1E3A5A", 0.38f), 4);
            canvas.Shadow(Block(), 14, 12, Ink.Hex("1E3A5A", 0.22f), 7);
        });
        yield return Part("puzzle/tileGlow", canvas =>
        {
            var around = Shape.Box(-3, -3, 80, 130, 17);
            canvas.Shadow(around, 0, 12, Ink.Hex("FFD21F"));
            // The broad, soft light comes first, then the narrower one, then the solid plate; in
            // another order the wide one would dull the others.
            canvas.Shadow(around, 0, 6, Ink.Hex("FFE45A"));
            canvas.FillDown(around, Ink.Hex("FFF08A"), Ink.Hex("FFC21F"));
        });
        yield return Part("puzzle/tileCover", Cover);
        yield return Part("puzzle/tileLine", canvas =>
        {
            // Nearly clear in the middle and stronger outwards, so the picture beneath stays
            // readable.
            canvas.Fill(Shape.Box(0.5f, 0.5f, 70, 115, Corner), Light.Around(37, 62, 80, Ink.Hex("FFE45A", 0.08f), Ink.Hex("FFD21F", 0.4f)));
            canvas.Line(Shape.Box(2, 2, 67, 112, 12.5f), 4, Ink.Hex("FFC414"));
            // This stroke covers 2.25 to 3.75 from the edge, within the 0 to 4 of the darker line,
            // and so reads as its highlight.
            canvas.Line(Shape.Box(3, 3, 65, 110, 11.5f), 1.5f, Ink.Hex("FFF6B0", 0.9f));
        });
    }

    /// <summary>Lies over a tile that others cover: blue glass, through which its food is still read.</summary>
    static void Cover(SKCanvas canvas)
    {
        var face = TileArt.Face();
        // The face is cut out here because it gets its own, thinner glass next; overlapping, the
        // two would add up and hide the food.
        canvas.Inside(Shape.Box(0.5f, 0.5f, 74, 124, Corner).Minus(face), () =>
            canvas.Fill(Shape.Box(0, 0, 75, 125, Corner), Light.Across(0, 0, 74, 124, Ink.Hex("93BFDF", 0.9f), Ink.Hex("5F8DB4", 0.94f))));
        canvas.Fill(face, Light.Across(0, 0, 60, 115, Ink.Hex("B4DDFF", 0.5f), Ink.Hex("86C2F2", 0.54f), Ink.Hex("5AA2DE", 0.56f)));
        canvas.Inner(face, 2, 2.5f, 1.2f, Ink.White.Fade(0.75f));
        canvas.Inner(face, -2, -2.5f, 2.5f, Ink.Hex("3E7CB0", 0.4f));
    }

    /// <summary>
    /// Shadows and glow reach beyond the 75 by 125 frame, and the margin gives them room.
    /// </summary>
    static Recipe Part(string name, Action<SKCanvas> paint) => new(name, Width, Height, paint) { Margin = new(36, 36, 44, 36), PixelsPerUnit = 2 };

    static SKPath Block() => Shape.Box(0, 0, Width, Height, Corner);
}
