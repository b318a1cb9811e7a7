/*
 * Draws the speech and thought balloons of stories, their tails and the speaker's name frame.
 * Recipes gives each its size and margin; Balloon paints either outline, the hand-drawn one or the
 * one Cloud joins from circles, in the given rim colours. Tail and Bubbles use the same Rim and
 * Dream tones, so that a tail matches the balloon it is set against.
 */
using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Stories;

/// <summary>
/// What the lines of a story stand in. Both balloons are <see cref="Width"/> × <see cref="Height"/>; their tails are pictures of
/// their own, since speakers stand in three places. The name frame takes the speaker's colour from the game.
/// </summary>
sealed class Balloons : IRecipeBook
{
    const float Width = 670, Height = 252;
    static readonly Tone Rim = new(Ink.Hex("E3C9A4"), Ink.Hex("B98F5E"));
    static readonly Tone Dream = new(Ink.Hex("BFDCF2"), Ink.Hex("7FAFD4"));

    public IEnumerable<Recipe> Recipes()
    {
        yield return new("story/say", Width, Height, canvas => Balloon(canvas, Shape.Svg($"M58 4 C190 -3 480 -3 612 4 C652 6 666 30 667 70 C669 110 669 150 666 186 C663 226 646 246 606 248 C470 254 200 254 62 248 C22 246 6 226 4 184 C1 146 1 106 4 68 C7 28 20 6 58 4 Z"), Rim)) { Margin = new(6, 16, 24, 16) };
        yield return new("story/think", Width, Height, canvas => Balloon(canvas, Cloud(), Dream)) { Margin = new(16, 20, 30, 20) };
        yield return new("story/sayTail", 64, 50, canvas => Tail(canvas)) { Margin = new(6, 6, 0, 6) };
        yield return new("story/thinkTail", 64, 70, canvas => Bubbles(canvas)) { Margin = new(6, 6, 8, 6) };
        yield return new("story/name", 120, 56, canvas => Name(canvas)) { Border = new(27, 40, 27, 40), Margin = new(4, 8, 12, 8) };
    }

    /// <summary>
    /// Works from back to front: the shadow, the edge colour 4 lower as the balloon's thickness,
    /// the rim, and last the paper.
    /// </summary>
    static void Balloon(SKCanvas canvas, SKPath shape, Tone rim)
    {
        canvas.Shadow(shape, 9, 10, Ink.Hex("6A3A1A", 0.3f));
        canvas.Fill(shape.Moved(0, 4), rim.Edge);
        canvas.Fill(shape, rim.Main);
        // Taking the stroked outline away from the shape leaves a smaller sheet, around which the
        // rim stays visible evenly, whatever the outline looks like.
        var paper = shape.Minus(shape.Outlined(10));
        canvas.FillDown(paper, Ink.White, Ink.Hex(rim == Dream ? "F3FAFF" : "FFFBF2"));
        canvas.Inner(paper, 0, 3, 4, rim.Edge.Fade(0.22f));
    }

    /// <summary>A rounded box with lobes all around.</summary>
    static SKPath Cloud()
    {
        var cloud = Shape.Box(22, 22, Width - 44, Height - 44, 60);
        void Lobes(float from, float to, int count, Func<float, SKPoint> place, float radius)
        {
            for (var i = 0; i < count; i++)
            {
                // The first and the last lobe sit exactly on the two ends, so count must be at
                // least 2 or this divides by zero. Eight lobes from 74 to 596 stand about 75
                // apart, and with radii of 46 and 52 in turn they overlap without gaps.
                var at = place(from + (to - from) * i / (count - 1));
                cloud = cloud.Plus(Shape.Circle(at.X, at.Y, radius + i % 2 * 6));
            }
        }
        // The odd lobes reach 4 above the upper edge, to 48 − 52 = −4, and rely on the recipe's
        // margin.
        Lobes(74, Width - 74, 8, x => new(x, 48), 46);
        Lobes(74, Width - 74, 8, x => new(x, Height - 48), 46);
        Lobes(86, Height - 86, 2, y => new(50, y), 46);
        Lobes(86, Height - 86, 2, y => new(Width - 50, y), 46);
        return cloud;
    }

    /// <summary>It grows out of the balloon's upper edge, over whose rim its foot lies.</summary>
    static void Tail(SKCanvas canvas)
    {
        var tail = Shape.Svg($"M4 50 C14 36 20 18 20 3 C34 14 50 30 60 50 Z");
        canvas.Fill(tail, Rim.Main);
        // The white reaches y 51, one below the tail itself, so no rim crosses the foot and the
        // tail opens into the paper of the balloon.
        canvas.Fill(Shape.Svg($"M10 51 C19 38 25 24 25.5 13 C36 23 47 36 54 51 Z"), Ink.White);
    }

    static void Bubbles(SKCanvas canvas)
    {
        foreach (var (x, y, radius) in new[] { (38f, 48f, 16f), (22, 20, 10), (12, 3, 5) })
        {
            var bubble = Shape.Circle(x, y, radius);
            canvas.Shadow(bubble, 4, 4, Ink.Hex("3A5A7A", 0.25f));
            canvas.Fill(bubble, Dream.Main);
            // The white core takes 72 percent of the radius, so the rim shrinks with the bubble:
            // 4.5 wide on the largest, 1.4 on the smallest.
            canvas.Fill(Shape.Circle(x, y, radius * 0.72f), Ink.White);
        }
    }

    static void Name(SKCanvas canvas)
    {
        // The round ends have a radius of 28, half the height, and so fit within the borders of 40
        // that the recipe sets.
        var plate = Shape.Pill(0, 0, 120, 56);
        canvas.Shadow(plate, 5, 5, Ink.Shade.Fade(0.32f));
        canvas.FillDown(plate, Ink.White, Ink.Hex("F4F4F4"));
        canvas.FillDown(Shape.Pill(4, 4, 112, 48), Ink.Hex("F6F6F6"), Ink.Hex("E2E2E2"));
        canvas.Inner(Shape.Pill(4, 4, 112, 48), 0, 3, 2, Ink.White);
    }
}
