/*
 * Gives the recipes for the home screen, the map and some shared pieces such as shelf, counter and
 * banner. Recipes pairs a size with a painter, and where shadows or ends reach past that size, a
 * margin leaves room for them. The painters share no state and build from back to front: shadow,
 * body, then light along the edges. The start button borrows its tiles from TileArt, so a change
 * to the tile's size there has to be followed here.
 */
using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Food;

namespace Studio.Recipes.Home;

/// <summary>What only home and the way to a stage show.</summary>
sealed class HomePictures : IRecipeBook
{
    /// <summary>What the wind carries through each country's garden.</summary>
    static readonly (int Country, string Art)[] Leaves = [(3, "1f343"), (4, "1f338"), (5, "1f343"), (99, "1f343")];

    public IEnumerable<Recipe> Recipes()
    {
        // Both states have the same size and margin, so one can take the other's place without a
        // jump.
        yield return new("home/puzzleButton", 218, 224, canvas => PuzzleButton(canvas, 0)) { Margin = new(4, 14, 22, 14) };
        yield return new("home/puzzleButtonPressed", 218, 224, canvas => PuzzleButton(canvas, 6)) { Margin = new(4, 14, 22, 14) };
        yield return new("home/emptyPlace", 632, 162, EmptyPlace);
        yield return new("ui/plateWait", 120, 120, WaitingPlate) { Margin = new(2, 6, 10, 6) };
        yield return new("ui/shelf", 120, 22, Shelf) { Border = new(10, 20, 10, 20), Margin = new(2, 6, 16, 6) };
        // The upper margin of 24 holds the shadow that Counter paints above its own top edge, from
        // -24 on.
        yield return new("ui/counter", 750, 190, Counter) { Margin = new(24, 0, 0, 0), PixelsPerUnit = 1.5f };
        yield return new("ui/banner", 714, 196, Banner) { Border = new(30, 40, 90, 40), Margin = new(8, 20, 20, 20) };
        yield return new("map/whale", 130, 120, canvas => Swimmer(canvas, "1f433", 130, 104));
        yield return new("map/boat", 120, 104, canvas => Swimmer(canvas, "26f5", 120, 90));
        yield return new("home/leaf2", 30, 30, MapleLeaf);
        // The leaf numbered 2 is missing from the list because MapleLeaf draws it.
        foreach (var (country, leaf) in Leaves) yield return new($"home/leaf{country}", 30, 30, canvas => canvas.Art(leaf, 15, 15, 26, 26));
        yield return new("ui/bannerPole", 714, 18, Pole) { Margin = new(8, 20, 14, 20) };
    }

    /// <summary>The largest thing on the screen: a plate with a pair on it. The lettering lies on its lower half.</summary>
    static void PuzzleButton(SKCanvas canvas, float sunk)
    {
        // The face goes down while the base stays: unpressed, the base's middle is at 107 + 10 =
        // 117; pressed by 6, it is at 113 + 4 = 117 again.
        canvas.At(109, 107 + sunk, 1, 0, () =>
        {
            Plate(canvas, 108, new(Ink.Hex("FFFDF6"), Ink.Hex("E0C196")), 10 - sunk);
            var face = Shape.Circle(0, 0, 95);
            canvas.Fill(face, Light.Around(-30, -45, 150, Ink.Hex("FF9A7A"), Ink.Hex("F2684A"), Ink.Hex("D9492E")));
            canvas.Inner(face, 0, 5, 5, Ink.Hex("9A2A14", 0.55f));
            canvas.Inner(face, 0, -4, 3, Ink.White.Fade(0.35f));
            // The pair leans apart, and the right tile is painted over the left one.
            foreach (var (x, turn) in new[] { (-31, -10), (31, 10) })
                canvas.At(x, -33, 0.74f, turn, () =>
                {
                    // Set around the origin, so it must come before the shift below.
                    canvas.Shadow(Shape.Box(-37, -62, 75, 125, 14), 8, 6, Ink.Hex("7A1A0A", 0.45f));
                    // TileArt paints from the upper left corner of a tile of 75 by 125; half of
                    // each brings its middle to the origin, about which it is turned.
                    canvas.Translate(-37.5f, -62.5f);
                    TileArt.Paint(canvas, "1f353");
                });
            canvas.Glint(-76, 2, 9);
            canvas.Glint(77, -6, 10);
        });
    }

    static void Plate(SKCanvas canvas, float radius, Tone tone, float edge)
    {
        // Works around the origin, so the caller moves the canvas first. The edge is how far the
        // lower disc peeps out under the face.
        var lower = Shape.Circle(0, edge, radius);
        canvas.Shadow(lower, 7, 7, Ink.Shade.Fade(0.38f));
        canvas.Fill(lower, tone.Edge);
        var face = Shape.Circle(0, 0, radius);
        canvas.FillDown(face, Ink.White, tone.Main, Ink.Hex("F3E0BE"));
        canvas.Inner(face, 0, 3, 2, Ink.White);
    }

    /// <summary>Where an order has room for another dish.</summary>
    static void EmptyPlace(SKCanvas canvas)
    {
        // The 3 units left free on each side hold the outer half of the stitch, which is 1.75
        // wide.
        var place = Shape.Box(3, 3, 626, 156, 24);
        canvas.Fill(place, Ink.White.Fade(0.3f));
        // Dashes of 14 with gaps of 12; the pen is released when the method ends.
        using var stitch = Shape.Pen(3.5f);
        (stitch.Color, stitch.PathEffect) = (Ink.Hex("E3C9A4"), SKPathEffect.CreateDash([14, 12], 0));
        canvas.DrawPath(place, stitch);
    }

    /// <summary>Seen from above and evenly lit, since it turns while a picture is fetched.</summary>
    static void WaitingPlate(SKCanvas canvas)
    {
        var plate = Shape.Circle(60, 60, 56);
        canvas.Shadow(plate, 2, 5, Ink.Shade.Fade(0.18f));
        canvas.Fill(plate, Light.Around(60, 60, 56, Ink.Hex("FBF3E4"), Ink.Hex("FFFDF8"), Ink.Hex("EFE2CA")));
        canvas.Line(Shape.Circle(60, 60, 38), 2.5f, Ink.Hex("E6D5B8"));
        // Three arcs a third of a turn apart, with strengths of 0.35, 0.55 and 0.75. Being
        // unequal, they let the eye follow the turning.
        for (var i = 0; i < 3; i++)
            canvas.Line(Shape.Arc(60, 60, 46, i * 120, 44), 5, Ink.Hex("F2A05A", 0.35f + i * 0.2f));
    }

    static void Shelf(SKCanvas canvas)
    {
        var plank = Shape.Box(0, 0, 120, 20, 7);
        canvas.Shadow(plank, 9, 7, Ink.Hex("7A3E14", 0.38f));
        canvas.FillDown(plank, Ink.Hex("F6CE96"), Ink.Hex("E0A768"), Ink.Hex("C4874C"));
        canvas.Inner(plank, 0, 2, 1.5f, Ink.Hex("FFEBCB", 0.9f));
    }

    static void Counter(SKCanvas canvas)
    {
        // Shade that the counter throws upwards on what is behind it, fading to nothing at -24.
        canvas.Fill(Shape.Box(0, -24, 750, 28), Light.Down(-24, 4, Ink.Shade.Fade(0), Ink.Shade.Fade(0.22f)));
        canvas.Fill(Shape.Box(0, 20, 750, 170), Light.Down(20, 190, Ink.Hex("DDA267"), Ink.Hex("C98A52")));
        // Boards of 108 every 112 leave gaps of 4 where the darker ground shows. Seven are drawn;
        // the last starts at 664 and runs off the right edge, as their rounded lower ends run off
        // below.
        for (float x = -10; x < 750; x += 112)
        {
            var board = Shape.Box(x + 2, 30, 108, 200, 8);
            canvas.Fill(board, Light.Across(x, 0, x + 108, 0, Ink.Hex("EDB97E"), Ink.Hex("E0A568")));
            canvas.Inner(board, 2, 2, 2, Ink.Hex("FFE2B4", 0.7f));
            canvas.Inner(board, -3, 0, 3, Ink.Hex("8A4E24", 0.35f));
        }
        // The shade under the worktop lies over the boards, so it comes after them and before the
        // top.
        canvas.Fill(Shape.Box(0, 26, 750, 34), Light.Down(26, 60, Ink.Shade.Fade(0.36f), Ink.Shade.Fade(0)));
        // Ten units too wide on either side, which keeps its rounded ends out of the picture.
        var top = Shape.Box(-10, 0, 770, 30, 8);
        canvas.FillDown(top, Ink.Hex("FFE3B6"), Ink.Hex("F6CB90"), Ink.Hex("DDA465"));
        canvas.Inner(top, 0, 3, 2, Ink.Hex("FFF6E0", 0.9f));
        canvas.Inner(top, 0, -4, 4, Ink.Hex("A8662E", 0.45f));
    }

    /// <summary>A cloth to hang from the pole; light grey, for the country's colour.</summary>
    static void Banner(SKCanvas canvas)
    {
        var cloth = Shape.Svg($"M6 12 L708 12 L708 178 Q650 200 592 184 Q535 200 477 186 Q418 200 357 186 Q296 200 237 186 Q180 200 122 184 Q64 200 6 178 Z");
        canvas.Shadow(cloth, 9, 8, Ink.Hex("4A1A0C", 0.32f));
        canvas.FillDown(cloth, Ink.Hex("D8D8D8"), Ink.Hex("FAFAFA"), Ink.Hex("F0F0F0"), Ink.Hex("D2D2D2"));
        canvas.Inside(cloth, () =>
        {
            // Six soft folds, from 6 to 591. Each fades out at both sides, so no hard stripe shows
            // on the cloth.
            for (float x = 6; x < 708; x += 117)
                canvas.Fill(Shape.Box(x, 0, 58, 210), Light.Across(x, 0, x + 58, 0, Ink.Hex("6A5A6A", 0), Ink.Hex("6A5A6A", 0.12f), Ink.Hex("6A5A6A", 0)));
        });
        canvas.Inner(cloth, 0, 3, 2, Ink.White.Fade(0.6f));
    }

    /// <summary>So small that its outline says all.</summary>
    static void MapleLeaf(SKCanvas canvas)
    {
        using var leaf = Shape.Svg($"M15 2 L18 8 L22 6 L21 12 L28 12 L23 17 L25 21 L17 21 L15.8 28 L14.2 28 L13 21 L5 21 L7 17 L2 12 L9 12 L8 6 L12 8 Z");
        canvas.Fill(leaf, Light.Down(2, 24, Ink.Hex("FFB04A"), Ink.Hex("F2684A"), Ink.Hex("D9492E")));
    }

    /// <summary>Something that lies in the water up to a line, with foam around it.</summary>
    static void Swimmer(SKCanvas canvas, string code, float width, float line)
    {
        canvas.Fill(Shape.Oval(width / 2, line, width * 0.47f, 9), Ink.White.Fade(0.3f));
        // The clip ends exactly at the water line. The whale's art reaches from 7 to 123, and what
        // is below 104 is cut away.
        canvas.Inside(Shape.Box(-10, -10, width + 20, line + 10), () => canvas.Art(code, width / 2, width / 2, width - 14, width - 14, 0, 0));
        // The foam comes last to hide the straight cut. Its parts add up to 0.78 of the width,
        // from 0.12 to 0.9.
        canvas.Line(Shape.Svg($"M{width * 0.12f} {line + 1} q{width * 0.1f} 7 {width * 0.2f} 3 t{width * 0.2f} 2 t{width * 0.2f} -1 t{width * 0.18f} -4"), 3.4f, Ink.White.Fade(0.75f));
    }

    static void Pole(SKCanvas canvas)
    {
        var pole = Shape.Pill(-6, 0, 726, 18);
        canvas.Shadow(pole, 4, 4, Ink.Shade.Fade(0.35f));
        canvas.FillDown(pole, Ink.Hex("F6CE96"), Ink.Hex("DDA465"), Ink.Hex("B07238"));
        // The knobs cover the pole's ends and reach to -18 and 732, within the side margins of 20.
        foreach (var x in (float[])[-6, 720]) canvas.Puffy(Shape.Circle(x, 9, 12), new(Ink.Hex("EDB97E"), Ink.Hex("B07238")), 0.8f);
    }
}
