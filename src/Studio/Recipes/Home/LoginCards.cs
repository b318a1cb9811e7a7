/*
 * Gives the recipes for three daily cards: stamp card, letter and bursting ball, each cut into
 * pieces that can be placed and moved apart from one another. The envelope is split into back,
 * front and flap of one width, so that the narrower letter can lie between them. The painters
 * share just the stamp's ink and otherwise stand alone. Most join or cut an outline first and then
 * use it for shadow, fill and inner light, so the outline must be finished before the shadow is
 * drawn.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Home;

/// <summary>The pieces of the daily cards: a stamp card, a letter, and a ball that bursts open.</summary>
sealed class LoginCards : IRecipeBook
{
    /// <summary>
    /// Rings, paw and lettering share this one colour, so that they look like a single print.
    /// </summary>
    static readonly SKColor StampInk = Ink.Hex("E2442E");

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("login/paper", 620, 800, Paper) { Margin = new(10, 20, 40, 20), PixelsPerUnit = 1.5f };
        yield return new("login/stamp", 210, 210, Stamp);
        yield return new("login/stamper", 170, 250, Stamper) { Margin = new(6, 12, 24, 12) };
        // The radius handed over is half the picture's side; the two must change together.
        yield return new("login/place", 120, 120, canvas => Place(canvas, 60));
        yield return new("login/placeBig", 300, 300, canvas => Place(canvas, 150));
        yield return new("login/envelope", 640, 420, EnvelopeBack) { Margin = new(10, 20, 30, 20), PixelsPerUnit = 1.5f };
        yield return new("login/envelopeFront", 640, 420, EnvelopeFront) { Margin = new(10, 20, 30, 20), PixelsPerUnit = 1.5f };
        yield return new("login/flap", 640, 250, Flap) { Margin = new(4, 10, 20, 10), PixelsPerUnit = 1.5f };
        yield return new("login/letter", 560, 760, Letter) { Margin = new(10, 20, 20, 20), PixelsPerUnit = 1.5f };
        yield return new("login/postage", 150, 176, Postage) { Margin = new(4, 8, 12, 8) };
        yield return new("login/seal", 170, 170, Seal) { Margin = new(4, 10, 16, 10) };
        yield return new("login/ball", 190, 380, HalfBall) { Margin = new(10, 20, 30, 20) };
        yield return new("login/flag", 168, 210, Flag) { Margin = new(4, 8, 16, 8) };
        yield return new("login/string", 750, 40, String) { Margin = new(4, 0, 8, 0) };
        yield return new("login/rosette", 200, 240, Rosette) { Margin = new(4, 10, 16, 10) };
    }

    /// <summary>A card with a scalloped edge and a sewn border.</summary>
    static void Paper(SKCanvas canvas)
    {
        var card = Shape.Box(12, 12, 596, 776, 44);
        // Thirteen bumps from 52 to 568 along the upper and lower edges. They are joined to the
        // card before anything is drawn, so shadow and inner line follow the scallops. They reach
        // 5 units past the picture, into the margin.
        for (var i = 0; i < 13; i++)
            foreach (var y in (float[])[12, 788]) card = card.Plus(Shape.Circle(52 + i * 43, y, 17));
        canvas.Shadow(card, 16, 16, Ink.Shade.Fade(0.4f));
        canvas.FillDown(card, Ink.Hex("FFFEF8"), Ink.Hex("FFF6E2"), Ink.Hex("FDE9C6"));
        canvas.Inner(card, 0, -5, 4, Ink.Hex("D9A766", 0.5f));
        var band = Shape.Box(34, 34, 552, 732, 30);
        canvas.Line(band, 4, Ink.Hex("F2A48E", 0.75f));
        canvas.Inside(band, () =>
        {
            // The gradient ends in the colour of the circles below, so the coloured head runs into
            // its scalloped hem.
            canvas.Fill(Shape.Box(34, 34, 552, 138), Light.Down(34, 172, Ink.Hex("FF8B6B"), Ink.Hex("F2684A")));
            // Circles of radius 20 every 38 units overlap a little, which leaves no gap in the
            // hem.
            for (var i = 0; i < 15; i++) canvas.Fill(Shape.Circle(44 + i * 38, 172, 20), Ink.Hex("F2684A"));
            canvas.Fill(Shape.Box(34, 34, 552, 30), Ink.White.Fade(0.14f));
        });
    }

    /// <summary>Ink that has not taken everywhere.</summary>
    static void Stamp(SKCanvas canvas) => canvas.Layer(() =>
    {
        // The rings belong to a layer of their own, which is laid down at 0.9 as a whole; strokes
        // that overlap therefore do not show through one another.
        canvas.Line(Shape.Circle(105, 105, 92), 10, StampInk);
        canvas.Line(Shape.Circle(105, 105, 78), 4, StampInk);
        // Pad and toes become one outline and are filled in one go.
        canvas.At(105, 82, 1.35f, 0, () => canvas.Fill(
            Shape.Svg($"M0 -6 C11 -6 20 8 18 17 C16 26 7 23 0 23 C-7 23 -16 26 -18 17 C-20 8 -11 -6 0 -6 Z")
                .Plus(Shape.Oval(-20, -4, 6, 8)).Plus(Shape.Oval(-8, -18, 6.5f, 9)).Plus(Shape.Oval(8, -18, 6.5f, 9)).Plus(Shape.Oval(20, -4, 6, 8)), StampInk));
        canvas.Write("ゲット!", 107, 140, new(32) { Color = StampInk, ShadowDown = 0 });
        // DstOut takes away what is already there by the strength of the paint. Within the layer
        // it wears holes in the ink alone, so it has to come after the print.
        using var bare = new SKPaint { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
        // A fixed seed gives the same worn spots on every run, so the picture does not change by
        // itself.
        var dice = new Random(7);
        for (var i = 0; i < 90; i++)
        {
            // Four numbers are drawn for a spot, in this order: strength from 0.3 to 0.8, x, y,
            // and radius from 0.6 to 2.8. Another order or one more draw would move the spots.
            bare.Color = Ink.White.Fade(0.3f + 0.5f * dice.NextSingle());
            canvas.DrawCircle(dice.NextSingle() * 210, dice.NextSingle() * 210, 0.6f + 2.2f * dice.NextSingle(), bare);
        }
    }, alpha: 0.9f);

    static void Stamper(SKCanvas canvas)
    {
        var foot = Shape.Box(10, 188, 150, 52, 16);
        var neck = Shape.Svg($"M62 96 L108 96 C106 150 118 178 142 194 L28 194 C52 178 64 150 62 96 Z");
        var knob = Shape.Oval(85, 60, 52, 54);
        canvas.Shadow(foot, 10, 9, Ink.Shade.Fade(0.4f));
        // The neck comes first: the knob then covers its upper end at 96, and the foot its lower
        // end at 194.
        canvas.Fill(neck, Light.Across(28, 0, 142, 0, Ink.Hex("E9B277"), Ink.Hex("D28E50"), Ink.Hex("9C5D2E")));
        canvas.Fill(knob, Light.Around(66, 36, 84, Ink.Hex("F9D2A0"), Ink.Hex("D99A5C"), Ink.Hex("9C5D2E")));
        canvas.Inner(knob, 3, 5, 4, Ink.White.Fade(0.5f));
        canvas.FillDown(foot, Ink.Hex("FF8B6B"), Ink.Hex("F2684A"), Ink.Hex("B83C26"));
        canvas.Inner(foot, 0, 4, 2, Ink.White.Fade(0.55f));
        canvas.Glint(68, 36, 9);
    }

    /// <summary>Where a stamp belongs.</summary>
    static void Place(SKCanvas canvas, float radius)
    {
        var disc = Shape.Circle(radius, radius, radius - 4);
        canvas.Fill(disc, Light.Around(radius, radius, radius, Ink.White, Ink.Hex("FFF3D6"), Ink.Hex("FBDFAE")));
        canvas.Inner(disc, 0, 4, 5, Ink.Hex("C79A62", 0.4f));
        // More dashes on a larger place keep them about equally long: 17 for a radius of 60, 44
        // for 150.
        var dashes = (int)(radius / 3.4f);
        // A dash takes 210 of every 360 parts of its share. With 17 dashes that is 12.4 degrees
        // out of 21.2, and the rest is gap.
        for (var i = 0; i < dashes; i++)
            canvas.Line(Shape.Arc(radius, radius, radius - 13, 360f * i / dashes, 210f / dashes), radius > 100 ? 5 : 3.5f, Ink.Hex("F2A48E"));
    }

    static void EnvelopeBack(SKCanvas canvas)
    {
        var body = Shape.Box(0, 0, 640, 420, 30);
        canvas.Shadow(body, 14, 14, Ink.Shade.Fade(0.4f));
        // Darker than front and flap, since this is the inside that shows when the envelope is
        // open.
        canvas.FillDown(body, Ink.Hex("C76A86"), Ink.Hex("A84E6C"));
    }

    /// <summary>Hides the lower end of the letter.</summary>
    static void EnvelopeFront(SKCanvas canvas)
    {
        // The upper edge falls from both corners to about 224 in the middle. The letter shows in
        // that opening and vanishes behind the rest.
        var pocket = Shape.Svg($"M0 30 C0 10 14 4 30 18 L290 214 C308 228 332 228 350 214 L610 18 C626 4 640 10 640 30 L640 390 C640 407 627 420 610 420 L30 420 C13 420 0 407 0 390 Z");
        // The negative offset turns this shadow towards the opening, onto what lies behind the
        // pocket.
        canvas.Shadow(pocket, -4, 7, Ink.Hex("6A1A38", 0.35f));
        canvas.FillDown(pocket, Ink.Hex("FFB3C6"), Ink.Hex("FA93AE"), Ink.Hex("EE7C9B"));
        canvas.Inside(pocket, () =>
        {
            // Reaches past the envelope at both sides and below; the clip trims it to the pocket's
            // rounded corners.
            var fold = Shape.Svg($"M-10 430 L286 232 C306 218 334 218 354 232 L650 430 Z");
            canvas.Shadow(fold, -3, 6, Ink.Hex("8A2A4C", 0.35f));
            canvas.FillDown(fold, Ink.Hex("FFC9D6"), Ink.Hex("FBA0B8"));
            canvas.Inner(fold, 0, 3, 2, Ink.White.Fade(0.6f));
        });
        canvas.Inner(pocket, 0, 3, 2, Ink.White.Fade(0.5f));
    }

    static void Flap(SKCanvas canvas)
    {
        // As wide as the envelope, with its long edge on top and its tip near 244, just inside the
        // height of 250.
        var flap = Shape.Svg($"M0 16 C0 6 8 0 20 0 L620 0 C632 0 640 6 640 16 C640 26 632 34 622 42 L352 234 C334 248 306 248 288 234 L18 42 C8 34 0 26 0 16 Z");
        canvas.Shadow(flap, 6, 7, Ink.Hex("6A1A38", 0.4f));
        canvas.FillDown(flap, Ink.Hex("FFC4D2"), Ink.Hex("FFA9BF"), Ink.Hex("F58BA8"));
        canvas.Inner(flap, 0, -4, 3, Ink.Hex("B84A70", 0.4f));
    }

    /// <summary>Writing paper with the slanted stripes of air mail around it.</summary>
    static void Letter(SKCanvas canvas)
    {
        var sheet = Shape.Box(0, 0, 560, 760, 20);
        canvas.Shadow(sheet, 8, 10, Ink.Shade.Fade(0.35f));
        canvas.Fill(sheet, Ink.Hex("FFFDF6"));
        // Taking the inner sheet away leaves a frame 20 wide, so the stripes never cross the
        // writing space.
        canvas.Inside(sheet.Minus(Shape.Box(20, 20, 520, 720, 10)), () =>
        {
            // The stripes slant by 45 degrees, so they must start far to the left to reach the
            // lower left corner: at the bottom a stripe has moved 780 to the right. Testing for 0
            // also works for negative numbers, where an odd one leaves -1.
            for (var i = -20; i < 40; i++)
                canvas.Line(Shape.Svg($"M{i * 48} -20 L{i * 48 + 800} 780"), 15, i % 2 == 0 ? Ink.Hex("F2708E") : Ink.Hex("6CB8EE"));
        });
        // Twelve ruled lines, from 130 to 702.
        for (var y = 130; y < 740; y += 52) canvas.Fill(Shape.Pill(44, y, 472, 2.5f), Ink.Hex("F3DFC2"));
    }

    static void Postage(SKCanvas canvas)
    {
        var paper = Shape.Box(0, 0, 150, 176);
        // Nine bites down each side, 22 apart, and eight along top and bottom, 21.43 apart. Both
        // steps divide their side evenly, so a bite falls on every corner.
        for (var i = 0; i <= 8; i++)
            foreach (var x in (float[])[0, 150]) paper = paper.Minus(Shape.Circle(x, i * 22, 6.5f));
        for (var i = 0; i <= 7; i++)
            foreach (var y in (float[])[0, 176]) paper = paper.Minus(Shape.Circle(i * 21.43f, y, 6.5f));
        // Shadow and fill wait for the last bite, or the holes would not show in them.
        canvas.Shadow(paper, 4, 4, Ink.Shade.Fade(0.35f));
        canvas.Fill(paper, Ink.White);
        var field = Shape.Box(14, 14, 122, 148, 8);
        canvas.FillDown(field, Ink.Hex("FFE9EF"), Ink.Hex("FFCBD8"));
        canvas.Inner(field, 0, 2, 3, Ink.Hex("B84A70", 0.35f));
    }

    static void Seal(SKCanvas canvas)
    {
        var wax = Shape.Star(85, 85, 74, 0.9f, 0.14f, 11);
        canvas.Shadow(wax, 6, 6, Ink.Shade.Fade(0.45f));
        canvas.Fill(wax, Light.Around(60, 50, 120, Ink.Hex("FF7A6A"), Ink.Hex("DC3A3E"), Ink.Hex("9C1E34")));
        canvas.Inner(wax, 3, 5, 3, Ink.White.Fade(0.45f));
        var dip = Shape.Circle(85, 85, 52);
        // The light sits below the middle here and above it on the wax, so the dip looks pressed
        // in.
        canvas.Fill(dip, Light.Around(85, 100, 70, Ink.Hex("E8484A"), Ink.Hex("C22C38")));
        canvas.Inner(dip, 0, 5, 4, Ink.Hex("5A0A1C", 0.6f));
        var heart = Shape.Svg($"M85 116 C52 92 56 60 76 62 C82 63 85 69 85 72 C85 69 88 63 94 62 C114 60 118 92 85 116 Z");
        // A dark copy 2 units lower gives the heart its thickness.
        canvas.Fill(heart.Moved(0, 2), Ink.Hex("7A1228", 0.7f));
        canvas.FillDown(heart, Ink.Hex("FF9C8C"), Ink.Hex("E8484A"));
        canvas.Glint(52, 44, 9);
    }

    /// <summary>The left half. The right one is its mirror image.</summary>
    static void HalfBall(SKCanvas canvas)
    {
        // The straight cut lies on the right edge of the picture, where the mirrored half joins
        // without a gap.
        var half = Shape.Svg($"M190 0 A190 190 0 0 0 190 380 Z");
        canvas.Shadow(half, 12, 12, Ink.Shade.Fade(0.35f));
        canvas.Fill(half, Light.Around(110, 100, 300, Ink.Hex("FFF2B0"), Ink.Hex("FFC94A"), Ink.Hex("D9861E")));
        canvas.Inside(half, () =>
        {
            // Two seams with half-widths of 128 and 66. They start and end beyond the ball, so the
            // clip cuts them cleanly at its edge.
            for (var i = 1; i < 3; i++) canvas.Line(Shape.Svg($"M190 -4 A{190 - i * 62} 194 0 0 0 190 384"), 3, Ink.Hex("C9761A", 0.45f));
            // The last star has its middle on the cut. Half of it is clipped away here, and the
            // mirror image completes it.
            foreach (var (x, y, size) in new[] { (56f, 190f, 26f), (112, 92, 22), (112, 288, 22), (190, 190, 24) })
                canvas.Fill(Shape.Star(x, y, size), Ink.Hex("F2684A"));
        });
        canvas.Inner(half, 5, 7, 6, Ink.White.Fade(0.65f));
        canvas.Inner(half, -5, 0, 4, Ink.Hex("8A4A10", 0.35f));
    }

    /// <summary>White where the template tints it.</summary>
    static void Flag(SKCanvas canvas)
    {
        var cloth = Shape.Svg($"M8 0 L160 0 C165 0 168 3 168 8 L168 196 C168 208 158 212 150 204 L92 172 C87 169 81 169 76 172 L18 204 C10 212 0 208 0 196 L0 8 C0 3 3 0 8 0 Z");
        canvas.Shadow(cloth, 6, 6, Ink.Shade.Fade(0.35f));
        // Near-white greys, so that a tint keeps the shading from top to bottom.
        canvas.FillDown(cloth, Ink.White, Ink.Hex("F4F0EA"), Ink.Hex("DCD6CC"));
        canvas.Fill(Shape.Box(0, 10, 168, 8), Ink.White.Fade(0.8f));
    }

    static void String(SKCanvas canvas)
    {
        // Starts and ends 10 units outside the picture, so the ends of the string are not seen; it
        // hangs lowest in the middle, near 29.
        var line = Shape.Svg($"M-10 4 C190 38 560 38 760 4");
        // A line encloses no area of its own, so its outline is what throws the shadow.
        canvas.Shadow(line.Outlined(7), 3, 3, Ink.Shade.Fade(0.35f));
        canvas.Line(line, 8, Ink.Hex("FFF6E2"));
    }

    static void Rosette(SKCanvas canvas)
    {
        // The ribbons come first and start at 150, well inside the petals that are then laid over
        // their upper ends. They are turned so that their tips spread apart.
        foreach (var (x, turn) in new[] { (74f, 14f), (126, -14) })
            canvas.At(x, 150, 1, turn, () =>
            {
                var tail = Shape.Svg($"M-24 0 L24 0 L24 84 L0 66 L-24 84 Z");
                canvas.Shadow(tail, 5, 5, Ink.Shade.Fade(0.4f));
                canvas.FillDown(tail, Ink.Hex("D8452C"), Ink.Hex("F2684A"));
            });
        var petals = Shape.Star(100, 96, 88, 0.88f, 0.16f, 14);
        canvas.Shadow(petals, 6, 6, Ink.Shade.Fade(0.4f));
        canvas.FillDown(petals, Ink.Hex("FF8B6B"), Ink.Hex("F2684A"), Ink.Hex("C9472E"));
        var disc = Shape.Circle(100, 96, 62);
        canvas.Fill(disc, Light.Around(80, 70, 100, Ink.White, Ink.Hex("FFF3D6"), Ink.Hex("FBD48A")));
        canvas.Inner(disc, 0, 4, 4, Ink.Hex("C79A62", 0.5f));
        // Last, so that the lettering lies on the finished disc.
        canvas.Write("ゲット!", 102, 98, Lettering.On(Tone.Coral, 29));
    }
}
