/*
 * Lists the puzzle's skill signs and the pieces that go with them, each a name, a size and a paint
 * delegate that does its drawing only when called. Sign gives the numbered signs one common frame,
 * and Art narrows it further to a single emoji picture. Claws serves two sizes, so a change there
 * shows in both skill 12 and the slash. The three call pictures share one 750 by 250 frame, and
 * the numbers of Band and Rim have to agree for them to fit together.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Puzzle;

/// <summary>A sign for each skill: it stands beside the partner's call, drifts along the frame, and bursts where the skill acts.</summary>
sealed class SkillSigns : IRecipeBook
{
    static readonly Tone Earth = new(Ink.Hex("B98452"), Ink.Hex("7A4A26"));

    /// <summary>
    /// Skill 11 recolours its emoji: the lighting filter multiplies by white, which changes
    /// nothing, then adds the green, so black turns into 2E9A46 while white stays white.
    /// </summary>
    public IEnumerable<Recipe> Recipes() =>
    [
        Sign(1, Bone),
        Sign(2, canvas => canvas.At(48, 48, 1.1f, 0, () => Signs.Shuffle(canvas))),
        Sign(3, canvas => canvas.At(48, 48, 1.1f, 0, () => Signs.Swap(canvas))),
        Art(4, "1f50d"),
        Art(5, "1f425"),
        Art(6, "1f525"),
        Art(7, "1f4a4"),
        Sign(8, canvas => Paw(canvas, new(Ink.Hex("FFC98A"), Ink.Hex("E07A2C")))),
        Art(9, "1f343"),
        Art(10, "1f955"),
        Sign(11, canvas => canvas.Art("1f3b5", 48, 48, 84, tint: SKColorFilter.CreateLighting(SKColors.White, Ink.Hex("2E9A46")))),
        Sign(12, Claws),
        Art(13, "1f36a"),
        Sign(14, Wheel),
        Sign(15, Feather),
        new("puzzle/clod", 30, 30, canvas => canvas.Puffy(Shape.Svg($"M14 2 Q26 3 27 13 Q29 25 17 27 Q4 29 3 17 Q2 5 14 2 Z"), Earth, 0.7f)),
        new("puzzle/slash", 120, 170, canvas => Claws(canvas, 120, 170)),
        new("puzzle/bonusPlate", 150, 42, canvas => canvas.Badge(0, 0, 150, 42, new(Ink.White, Ink.Hex("C8C8C8")))) { Margin = new(4, 6, 8, 6) },
        new("puzzle/callBand", 750, 250, Band) { PixelsPerUnit = 1 },
        new("puzzle/callTop", 750, 250, canvas => Rim(canvas, 34, 4)) { PixelsPerUnit = 1 },
        new("puzzle/callFoot", 750, 250, canvas => Rim(canvas, 240, 240)) { PixelsPerUnit = 1 }
    ];

    static Recipe Art(int skill, string code) => Sign(skill, canvas => canvas.Art(code, 48, 48, 84));

    /// <summary>
    /// The number becomes part of the name, as in puzzle/skill7, so it must not occur twice in the
    /// list. Paint works in a square of 96 units whose middle is 48, 48.
    /// </summary>
    static Recipe Sign(int skill, Action<SKCanvas> paint) => new($"puzzle/skill{skill}", 96, 96, paint) { PixelsPerUnit = 2 };

    static void Paw(SKCanvas canvas, Tone tone)
    {
        canvas.Puffy(Shape.Svg($"M48 44 C62 44 74 58 74 70 C74 82 62 84 48 80 C34 84 22 82 22 70 C22 58 34 44 48 44 Z"), tone);
        // Each toe is an oval about its own origin, so At turns it in place before the pad's tone
        // fills it. The toes mirror each other about x 48: 19 and 77, 36 and 60.
        foreach (var (x, y, size, turn) in new[] { (19, 44, 10, -24), (36, 24, 11, -8), (60, 24, 11, 8), (77, 44, 10, 24) })
            canvas.At(x, y, 1, turn, () => canvas.Puffy(Shape.Oval(0, 0, size, size * 1.3f), tone));
    }

    static void Bone(SKCanvas canvas) => canvas.At(48, 48, 1, -38, () =>
    {
        var bone = Shape.Box(-26, -9, 52, 18, 6);
        // The knobs are joined to the shaft before painting, so that Puffy shades one outline
        // without seams. The farthest point lies about 44.6 from the middle (the root of 30² +
        // 10², plus 13), so the shape fits the frame at any turn.
        foreach (var (x, y) in new[] { (-30, -10), (-30, 10), (30, -10), (30, 10) }) bone = bone.Plus(Shape.Circle(x, y, 13));
        canvas.Puffy(bone, new(Ink.Hex("FFF6E2"), Ink.Hex("D9B98A")));
    });

    static void Claws(SKCanvas canvas) => Claws(canvas, 96, 96);

    /// <summary>Three cuts of light with a dark heart, thick in the middle.</summary>
    static void Claws(SKCanvas canvas, float width, float height)
    {
        for (var i = -1; i <= 1; i++)
        {
            // At width and height 96 the cuts stand at x 22.1, 48 and 73.9. The outer two start at
            // 10.6 and the middle one at 5.8, which makes it the longest. Glow, rim and blur
            // further down are fixed units and do not grow with the size.
            float x = width * (0.5f + 0.27f * i), lean = width * 0.14f, top = height * (0.06f + 0.05f * Math.Abs(i)), bottom = height - top, thick = width * 0.085f;
            // Both curves share their end points and bow to opposite sides, so the cut is pointed
            // at its ends and widest halfway.
            var cut = Shape.Svg($"M{x + lean} {top} Q{x + thick} {height / 2 + 4} {x - lean} {bottom} Q{x - thick} {height / 2 - 4} {x + lean} {top} Z");
            // The order matters: glow, then the grown light shape, then the dark cut, which leaves
            // only a light edge showing.
            canvas.Blurred(4, () => canvas.Line(cut, 9, Ink.Hex("FFB02E", 0.9f)));
            canvas.Fill(cut.Grown(2.5f), Ink.Hex("FFF7D8"));
            canvas.Fill(cut, Ink.Hex("5A2A14"));
        }
    }

    static void Wheel(SKCanvas canvas)
    {
        // Each pill passes through the hub, so six of them at steps of 30° make twelve spokes.
        // Their ends at 36 vanish under the ring painted next.
        for (var i = 0; i < 6; i++)
            canvas.At(48, 48, 1, i * 30, () => canvas.Puffy(Shape.Pill(-36, -3, 72, 6), new(Ink.Hex("FFE0A0"), Ink.Hex("D99A4A")), 0.4f));
        // This darker ring is wider and sits lower than the one over it, so about 3 units of it
        // show at the bottom and none at the top.
        canvas.Line(Shape.Circle(48, 49, 38), 13, Ink.Hex("B8641E"));
        canvas.Line(Shape.Circle(48, 47, 38), 11, Light.Down(4, 90, Ink.Hex("FFC470"), Ink.Hex("F08A36")));
        canvas.Puffy(Shape.Circle(48, 48, 10), new(Ink.Hex("FFF0C8"), Ink.Hex("D99A4A")), 0.5f);
    }

    static void Feather(SKCanvas canvas) => canvas.At(48, 48, 1, 32, () =>
    {
        canvas.Puffy(Shape.Svg($"M0 -44 C22 -26 22 12 4 32 L2 44 L-2 44 L-4 32 C-22 12 -22 -26 0 -44 Z"), new(Ink.Hex("FFDF6A"), Ink.Hex("E89A1E")));
        canvas.Line(Shape.Svg($"M0 -28 Q3 4 0 40"), 2.5f, Ink.Hex("FFF6CE", 0.9f));
    });

    /// <summary>White, so that the game can give it the skill's colour.</summary>
    static void Band(SKCanvas canvas)
    {
        var band = Shape.Polygon(new(0, 34), new(750, 4), new(750, 240), new(0, 240));
        canvas.Fill(band, Light.Across(0, 0, 750, 0, Ink.Hex("FFFFFF"), Ink.Hex("E2E2E2"), Ink.Hex("C4C4C4")));
        canvas.Inside(band, () =>
        {
            // Stripe 1 runs from x 136–174 at the foot to 206–244 at the top. The stripes
            // overshoot the band, and Inside trims them to it.
            for (var i = 0; i < 9; i++)
                canvas.Fill(Shape.Polygon(new(i * 96 + 40, 250), new(i * 96 + 78, 250), new(i * 96 + 148, 0), new(i * 96 + 110, 0)), Ink.White.Fade(0.22f));
        });
    }

    /// <summary>
    /// Takes the heights of the line's two ends. Those passed for callTop, 34 and 4, repeat the
    /// upper corners of Band, and 240 repeats its foot, so move them together.
    /// </summary>
    static void Rim(SKCanvas canvas, float left, float right)
    {
        // The line runs 20 units past both sides, which keeps its ends out of the picture.
        var rim = Shape.Polygon(new(-20, left), new(770, right));
        canvas.Blurred(3, () => canvas.Line(rim, 15, Ink.Hex("5A2A14", 0.35f)));
        canvas.Line(rim, 11, Light.Across(0, 0, 750, 0, Ink.White, Ink.Hex("FFE9A8")));
    }
}
