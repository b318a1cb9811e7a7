using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Events;
using Studio.Recipes.Start;

namespace Studio.Recipes.Stories;

/// <summary>
/// The backgrounds of stories: a page of a picture book. Its upper part is painted, and there the figures stand, with their feet
/// at <see cref="Floor"/>; below it the paper is free for what they say.
/// </summary>
sealed class StoryPages : IRecipeBook
{
    const float Width = 750, Height = 1334, Floor = 850, PaintedTo = 930;

    public IEnumerable<Recipe> Recipes()
    {
        yield return Page("normal", Kitchen, canvas =>
        {
            Ring(canvas, 634, 1216, 74, Ink.Hex("B9793E"));
            Sprig(canvas, 70, 1290, -38);
        });
        yield return Page("event", Meadow, canvas =>
        {
            Drops(canvas, 650, 1230, Ink.Hex("F28AA8"));
            Drops(canvas, 96, 1250, Ink.Hex("5FB4EC"));
        });
    }

    static Recipe Page(string kind, Action<SKCanvas> paint, Action<SKCanvas> leave) => new($"Stories/Performer/{kind}_story_01/bg.png", Width, Height, canvas =>
    {
        var page = Shape.Box(0, 0, Width, Height);
        canvas.FillDown(page, Ink.Hex("FFFDF6"), Ink.Hex("FFF8E8"), Ink.Hex("FBEBCB"));
        // Paint runs out at its lower edge in a few watery steps.
        foreach (var (lower, alpha) in new[] { (34f, 0.28f), (16f, 0.45f), (0f, 1f) })
            canvas.Layer(() => canvas.Inside(Painted(lower), () => paint(canvas)), SKImageFilter.CreateBlur(0.8f, 0.8f), alpha);
        canvas.Layer(() => canvas.Line(Painted(0), 5, Ink.Hex("9A6A3A", 0.28f)), SKImageFilter.CreateBlur(2, 2), mode: SKBlendMode.Multiply);
        leave(canvas);
        Fold(canvas);
    }) { PixelsPerUnit = 1.5f };

    /// <summary>The fold of the book at the left, the edges of its other pages at the right.</summary>
    internal static void Fold(SKCanvas canvas)
    {
        canvas.Layer(() => canvas.Fill(Shape.Box(0, 0, Width, Height), Light.Across(0, 0, 90, 0, Ink.Hex("8A5A34", 0.5f), Ink.Hex("C99A6A", 0.16f), Ink.Hex("FFFFFF", 0))), mode: SKBlendMode.Multiply);
        canvas.Fill(Shape.Box(Width - 24, 0, 8, Height), Light.Across(Width - 24, 0, Width - 16, 0, Ink.Hex("8A5A34", 0), Ink.Hex("8A5A34", 0.3f)));
        canvas.Fill(Shape.Box(Width - 16, 0, 16, Height), Light.Across(Width - 16, 0, Width, 0, Ink.Hex("FFFBF0"), Ink.Hex("F3E2C2")));
        for (var i = 0; i < 3; i++) canvas.Fill(Shape.Box(Width - 4 - i * 5, 0, 2, Height), Ink.Hex("8A5A34", 0.22f));
    }

    /// <summary>The part of the page that is painted: an uneven edge below, the page's own edges else.</summary>
    static SKPath Painted(float lower)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-40, -40);
        path.LineTo(Width + 40, -40);
        for (var x = Width + 40; x >= -40; x -= 10)
            path.LineTo(x, PaintedTo + lower + 9 * MathF.Sin(x * 0.021f + lower) + 5 * MathF.Sin(x * 0.067f + 1.3f) + 2.4f * MathF.Sin(x * 0.19f + lower));
        path.Close();
        return path.Detach();
    }

    /// <summary>A kitchen that could stand anywhere, in the morning.</summary>
    static void Kitchen(SKCanvas canvas)
    {
        canvas.At(-46, -436, 1.13f, 0, () => canvas.Blurred(1.2f, () => StartBook.LayKitchen(canvas)));
        Planks(canvas);
        canvas.Layer(() => canvas.Glow(150, 240, 460, Ink.Hex("FFE7A0"), 0.7f), mode: SKBlendMode.SoftLight);
        canvas.Layer(() => canvas.Fill(Shape.Svg($"M60 200 L270 200 L760 900 L330 900 Z"), Light.Across(160, 200, 520, 900, Ink.Hex("FFEBA8", 0.42f), Ink.Hex("FFEBA8", 0.05f))),
            SKImageFilter.CreateBlur(12, 12), mode: SKBlendMode.Screen);
    }

    static void Planks(SKCanvas canvas)
    {
        var floor = Shape.Box(-40, 664, Width + 80, 340);
        canvas.Fill(floor, Light.Down(664, 960, Ink.Hex("D9A06A"), Ink.Hex("EDBF88"), Ink.Hex("F6D3A2")));
        canvas.Inside(floor, () =>
        {
            for (var i = -9; i <= 9; i++) canvas.Line(Shape.Svg($"M{375 + i * 52} 664 L{375 + i * 104} 1004"), 2.4f, Ink.Hex("A86C3C", 0.42f));
        });
        canvas.Fill(Shape.Box(-40, 648, Width + 80, 18), Light.Down(648, 666, Ink.Hex("C98A56"), Ink.Hex("9A6238")));
        canvas.Layer(() => canvas.Fill(Shape.Box(-40, 666, Width + 80, 40), Light.Down(666, 706, Ink.Hex("7A4420", 0.4f), Ink.Hex("7A4420", 0))), mode: SKBlendMode.Multiply);
    }

    /// <summary>A spring meadow with a line of flags, and an egg or two that nobody has found.</summary>
    static void Meadow(SKCanvas canvas)
    {
        Spring.Sky(canvas, Width, 760);
        canvas.At(0, 120, 1, 0, () => canvas.Blurred(1.5f, () => StartBook.LayTrees(canvas)));
        Spring.Hill(canvas, Shape.Oval(150, 900, 620, 330), 570);
        Spring.Hill(canvas, Shape.Oval(640, 940, 560, 330), 610);
        Spring.Flags(canvas, -20, 52, 770, 30, 92);
        foreach (var (x, y, size, turn, look) in new[] { (92f, 700f, 0.44f, -22f, 0), (668, 742, 0.5f, 20, 1), (556, 640, 0.3f, -12, 2) })
        {
            canvas.At(x, y, size, turn, () => Eggs.Paint(canvas, look));
            Spring.Grass(canvas, x - 44, y + 40 * size, 88, 30 * size + 12);
        }
        Spring.Flowers(canvas, [(210, 660), (300, 812), (470, 700), (52, 842), (604, 846), (716, 650), (392, 628), (150, 770)]);
    }

    /// <summary>Where a cup has stood.</summary>
    static void Ring(SKCanvas canvas, float x, float y, float radius, SKColor color) => canvas.Layer(() =>
    {
        canvas.Line(Shape.Arc(x, y, radius, 20, 318), 7, color.Fade(0.2f));
        canvas.Line(Shape.Arc(x + 1.5f, y + 1, radius + 3, 60, 210), 3, color.Fade(0.26f));
        canvas.Fill(Shape.Circle(x - radius * 1.1f, y + radius * 0.9f, 6), color.Fade(0.2f));
    }, SKImageFilter.CreateBlur(0.7f, 0.7f), mode: SKBlendMode.Multiply);

    static void Sprig(SKCanvas canvas, float x, float y, float turn) => canvas.Layer(() => canvas.Art("1f33f", x, y, 130, 130, turn, 0), alpha: 0.75f);

    static void Drops(SKCanvas canvas, float x, float y, SKColor color) => canvas.Layer(() =>
    {
        foreach (var (right, down, radius) in new[] { (0f, 0f, 26f), (34, -30, 10), (-38, -18, 13), (-20, 36, 7), (44, 22, 6) })
            canvas.Fill(Shape.Circle(x + right, y + down, radius), Light.Around(x + right, y + down, radius, color.Fade(0.16f), color.Fade(0.32f)));
    }, mode: SKBlendMode.Multiply);
}
