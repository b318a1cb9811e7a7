/*
 * Paints two story books, each as a back cover with pages and four stages of an opening front
 * cover. Recipes goes through both kinds, and Picture moves the origin to the upper end of the
 * spine, so that positive x is the right side and negative x the left. Turned shapes the flat
 * cover with the perspective matrix from Slanted and shows either the front or the Lining,
 * depending on the angle. RecipeBook and EggBook paint the fronts on a common ground from Leather.
 */
using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Events;

namespace Studio.Recipes.Stories;

/// <summary>
/// The book that opens before a story. All pictures are <see cref="Leaf"/> wide on both sides of its spine, so that its cover can
/// swing over to the left without being moved.
/// </summary>
sealed class BookCovers : IRecipeBook
{
    /// <summary>
    /// Rise is the room above and below the book for the cover's free edge, which Turned lets grow
    /// by at most 560 × 0.16 / 2 = 44.8. A stronger growth there needs a larger Rise.
    /// </summary>
    const float Leaf = 420, Height = 560, Rise = 46;

    /// <summary>How far the cover has been opened, in degrees.</summary>
    static readonly float[] Swing = [0, 52, 112, 158];

    public IEnumerable<Recipe> Recipes()
    {
        foreach (var (kind, tone, sign, front) in new[] { ("normal", new Tone(Ink.Hex("C9543C"), Ink.Hex("8A2F22")), "1f373", (Action<SKCanvas>)RecipeBook), ("event", new Tone(Ink.Hex("5CC7A8"), Ink.Hex("2F8F78")), "1f95a", EggBook) })
        {
            var folder = $"Stories/Performer/{kind}_story_01/sprite/{kind}_story";
            yield return Picture($"{folder}_backcover.png", canvas => Pages(canvas, tone, sign));
            for (var i = 0; i < Swing.Length; i++)
            {
                // The callback may run after the loop has gone on. It keeps this local, which is
                // new in each round, whereas the loop variable is shared by all rounds.
                var angle = Swing[i];
                yield return Picture($"{folder}_cover_0{i + 1}.png", canvas => Turned(canvas, angle, tone, front));
            }
        }
    }

    static Recipe Picture(string name, Action<SKCanvas> paint) =>
        new(name, 2 * Leaf, Height + 2 * Rise, canvas => canvas.At(Leaf, Rise, 1, 0, () => paint(canvas))) { PixelsPerUnit = 1.5f };

    /// <summary>The back cover with all pages on it; the uppermost is free for heading and title.</summary>
    static void Pages(SKCanvas canvas, Tone tone, string sign)
    {
        var back = Shape.Box(-8, 0, Leaf + 8, Height, 22);
        canvas.Shadow(back, 16, 18, Ink.Hex("4A2410", 0.42f));
        canvas.Fill(back, Light.Across(0, 0, Leaf, Height, tone.Main, tone.Edge));
        // Counts down so that the lowest leaf is painted first. Each leaf further down sticks out
        // 2.2 more at the right and 2 more below: the lowest is 414.8 wide, the uppermost 406.
        for (var i = 4; i >= 0; i--)
        {
            var page = Shape.Box(0, 12 + i, Leaf - 14 + i * 2.2f, Height - 26 + i, 10);
            canvas.Fill(page, i == 0 ? Ink.Hex("FFFBF0") : i % 2 == 0 ? Ink.Hex("F6E6C8") : Ink.Hex("E6CFA6"));
        }
        var paper = Shape.Box(0, 12, Leaf - 14, Height - 26, 10);
        // Covers the uppermost leaf exactly and darkens it towards the spine, where the pages bend
        // inwards.
        canvas.Fill(paper, Light.Across(0, 0, Leaf, 0, Ink.Hex("D9B98C"), Ink.Hex("FFF6E2"), Ink.Hex("FFFCF4"), Ink.Hex("FBEBCB")));
        var frame = Shape.Box(34, 44, Leaf - 82, Height - 90, 18);
        canvas.Line(frame, 2.4f, tone.Main.Fade(0.55f));
        canvas.Line(Shape.Box(41, 51, Leaf - 96, Height - 104, 13), 1.2f, tone.Main.Fade(0.45f));
        // The middle of the frame, 34 + 338 / 2 = 203, is also that of the 406 wide page. The two
        // sparks sit on the frame's upper and lower line, at y 44 and 514.
        const float Middle = 34 + (Leaf - 82) / 2;
        foreach (var y in (float[])[44, Height - 46]) canvas.Spark(Middle, y, 13, tone.Main.Lighter(0.1f));
        canvas.Layer(() => canvas.Art(sign, Middle, Height - 128, 84, 76, 0, 0.2f), alpha: 0.85f);
    }

    static void Turned(SKCanvas canvas, float angle, Tone tone, Action<SKCanvas> front)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        // The free edge comes towards the viewer: it grows on its way.
        float near = 1 + 0.16f * sin, x = Leaf * cos * near, rise = Height * (near - 1) / 2;
        canvas.Save();
        canvas.Concat(Slanted(x, rise));
        // The added strip squares off the rounded corners at the spine, where the cover is
        // attached.
        var cover = Shape.Box(0, 0, Leaf, Height, 22).Plus(Shape.Box(0, 0, 40, Height));
        canvas.Inside(cover, () =>
        {
            // Up to 90 degrees the front faces the viewer, so the stages at 0 and 52 show it and
            // those at 112 and 158 show the lining.
            if (cos > 0) front(canvas);
            else Lining(canvas, tone);
            // The shade follows the sine: none on the closed cover, strongest when it stands
            // upright, and always darker at the spine.
            canvas.Fill(cover, Light.Across(0, 0, Leaf, 0, Ink.Hex("3A1410", 0.3f * sin), Ink.Hex("3A1410", 0.05f * sin)));
        });
        canvas.Restore();
    }

    /// <summary>The inner side of the cover, with a patterned paper.</summary>
    static void Lining(SKCanvas canvas, Tone tone)
    {
        canvas.Fill(Shape.Box(0, 0, Leaf, Height), tone.Edge);
        var paper = Shape.Box(6, 14, Leaf - 22, Height - 28, 12);
        canvas.Fill(paper, tone.Main.Lighter(0.72f));
        canvas.Inside(paper, () =>
        {
            for (var row = 0; row < 9; row++)
                for (var column = 0; column < 7; column++) canvas.Spark(34 + column * 66 + row % 2 * 33, 44 + row * 64, 10, tone.Main.Lighter(0.4f));
        });
    }

    /// <summary>Maps the closed cover onto one whose free edge lies at x and reaches beyond the spine above and below.</summary>
    static SKMatrix Slanted(float x, float rise)
    {
        // bend is chosen so that the perspective divisor is 1 at the spine and 1 / near at the
        // free edge. The spine therefore stays as it is, while the free edge is enlarged by near.
        float near = (Height + 2 * rise) / Height, bend = (1 / near - 1) / Leaf;
        // The factor 1 + bend * Leaf cancels that divisor at the free edge, so its corners land
        // exactly on (x, −rise) and (x, Height + rise). With x = Leaf and rise = 0 the matrix
        // changes nothing.
        return new(x * (1 + bend * Leaf) / Leaf, 0, 0, -rise * (1 + bend * Leaf) / Leaf, 1, 0, bend, 0, 1);
    }

    static void Leather(SKCanvas canvas, Tone tone)
    {
        var cover = Shape.Box(0, 0, Leaf, Height);
        canvas.Fill(cover, Light.Across(0, 0, Leaf, Height, tone.Main.Lighter(0.16f), tone.Main, tone.Edge));
        canvas.Fill(Shape.Box(0, 0, 34, Height), Light.Across(0, 0, 34, 0, tone.Edge.Darker(0.3f), tone.Edge, tone.Main.Mix(tone.Edge, 0.5f)));
        canvas.Line(Shape.Svg($"M40 0 L40 {Height}"), 2.5f, Ink.White.Fade(0.22f));
        // Both boxes begin 60 to the left of the spine, which keeps their left edge shading off
        // the cover. Turned clips what lies outside.
        canvas.Inner(Shape.Box(-60, 0, Leaf + 60, Height, 22), -5, -6, 6, tone.Edge.Darker(0.4f).Fade(0.6f));
        canvas.Inner(Shape.Box(-60, 0, Leaf + 60, Height, 22), 0, 5, 3, Ink.White.Fade(0.4f));
        using var stitch = Shape.Pen(2.6f);
        (stitch.Color, stitch.PathEffect) = (Ink.White.Fade(0.6f), SKPathEffect.CreateDash([10, 9], 0));
        canvas.DrawPath(Shape.Box(58, 18, Leaf - 76, Height - 36, 14), stitch);
    }

    /// <summary>The old recipe book from under the table.</summary>
    static void RecipeBook(SKCanvas canvas)
    {
        // These colours stand in Recipes as well, where back cover and lining get them. Both
        // places have to change together.
        Leather(canvas, new(Ink.Hex("C9543C"), Ink.Hex("8A2F22")));
        Gold(canvas, Shape.Circle(237, 218, 108).Outlined(7));
        Gold(canvas, Shape.Circle(237, 218, 92).Outlined(2.4f));
        canvas.Fill(Shape.Circle(237, 218, 84), Light.Around(222, 196, 100, Ink.Hex("FFF8E4"), Ink.Hex("F3D9AC")));
        canvas.Art("1f373", 237, 216, 128, 118);
        canvas.Write("レシピ", 237, 402, new(76) { Color = Ink.Hex("FFE08A"), Outline = Ink.Hex("7A2A1A"), OutlineWidth = 4, ShadowDown = 3 });
        Gold(canvas, Shape.Svg($"M150 462 L324 462").Outlined(3));
        canvas.Spark(237, 462, 15, Ink.Hex("FFE08A"));
        // One corner ornament serves twice: drawn at the upper right, it fits the lower right
        // corner after a turn of 90 degrees.
        foreach (var (y, turn) in new[] { (0f, 0f), (Height, 90) })
            canvas.At(Leaf, y, 1, turn, () => Gold(canvas, Shape.Svg($"M0 0 L0 64 Q-10 46 -24 40 Q-34 34 -40 24 Q-46 10 -64 0 Z")));
    }

    static void EggBook(SKCanvas canvas)
    {
        Leather(canvas, new(Ink.Hex("5CC7A8"), Ink.Hex("2F8F78")));
        // The larger middle egg comes last and overlaps its neighbours; the grass follows and
        // hides the feet of all three.
        foreach (var (x, y, size, turn, look) in new[] { (150f, 250f, 0.92f, -16f, 0), (326, 250, 0.92f, 16, 1), (237, 226, 1.2f, 0, 2) })
            canvas.At(x, y, size, turn, () => Eggs.Paint(canvas, look));
        Spring.Grass(canvas, 78, 334, 318, 54);
        canvas.Write("たまご", 237, 386, new(66) { Color = Ink.White, Outline = Ink.Hex("23705E"), OutlineWidth = 4.5f });
        canvas.Write("さがし", 237, 458, new(66) { Color = Ink.Hex("FFE884"), Outline = Ink.Hex("23705E"), OutlineWidth = 4.5f });
    }

    static void Gold(SKCanvas canvas, SKPath path)
    {
        // The light spans the path's own bounds, so small and large ornaments alike show the whole
        // run from bright to dark gold.
        var box = path.Bounds;
        canvas.Fill(path.Moved(0, 1.5f), Ink.Hex("6A2014", 0.6f));
        canvas.Fill(path, Light.Across(box.Left, box.Top, box.Right, box.Bottom, Ink.Hex("FFF0B0"), Ink.Hex("F2C050"), Ink.Hex("FFE58E"), Ink.Hex("D9962E")));
    }
}
