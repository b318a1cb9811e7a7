using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Start;

namespace Studio.Recipes.Puzzle;

/// <summary>The car with its queue, the belt, the food box, and who visits the board.</summary>
sealed class Gimmicks : IRecipeBook
{
    public IEnumerable<Recipe> Recipes()
    {
        yield return new("puzzle/car", 190, 150, canvas => canvas.Standing("1f69a", 95, 76, 180, 140)) { Margin = new(0, 10, 14, 10) };
        yield return new("puzzle/queueTray", 360, 152, Tray) { Border = new(0, 40, 0, 40), Margin = new(14, 30, 36, 30) };
        yield return new("puzzle/belt", 75, 56, Belt) { PixelsPerUnit = 2 };
        yield return new("puzzle/beltFrame", 180, 100, BeltFrame) { Border = new(0, 50, 0, 50), Margin = new(2, 8, 14, 8) };
        yield return new("puzzle/foodBox", 150, 170, FoodBox) { Margin = new(4, 10, 18, 10) };
        yield return new("puzzle/tupo", 190, 190, canvas => canvas.Standing("1f439", 95, 95, 180, 180)) { PixelsPerUnit = 1.5f };
        yield return new("puzzle/mirrorBall", 170, 170, canvas => canvas.Art("1faa9", 85, 85, 160)) { PixelsPerUnit = 1.5f };
        yield return new("puzzle/clock", 300, 300, canvas => canvas.Sticker("23f0", 150, 150, 250, 0, 9)) { PixelsPerUnit = 1.5f };

        yield return Icon("Line", "BFE6FF", "6FBDF0", canvas => canvas.Art("1f69a", 0, 0, 124));
        yield return Icon("BeltConveyor", "FFE9A8", "FFC44D", canvas => canvas.At(0, 0, 0.76f, -14, () => Conveyor(canvas)));
        yield return Icon("PelloWind", "CFF3DF", "6CCBA4", StartBook.Flight);
        yield return Icon("FoodBox", "FFD9C2", "FF9E73", canvas => canvas.At(0, 0, 1.06f, 0, () =>
        {
            canvas.Translate(-75, -104);
            FoodBox(canvas);
            canvas.Art("1f353", 75, 102, 52);
        }));
    }

    /// <summary>A coloured disc with the gimmick on it, for the dialogs before a stage; readable at 44 units too.</summary>
    static Recipe Icon(string kind, string light, string deep, Action<SKCanvas> paint) => new($"puzzle/gimmick{kind}", 180, 180, canvas =>
    {
        canvas.Translate(90, 88);
        canvas.Knob(0, 0, 84, new(Ink.Hex(light), Ink.Hex(deep)), 5);
        paint(canvas);
    }) { PixelsPerUnit = 1 };

    static void Conveyor(SKCanvas canvas)
    {
        canvas.Translate(-90, -50);
        BeltFrame(canvas);
        canvas.Inside(Shape.Box(14, 16, 152, 68, 20), () => canvas.At(15, 22, 1, 0, () =>
        {
            for (int i = 0; i < 2; i++, canvas.Translate(75, 0)) Belt(canvas);
        }));
    }

    static void Tray(SKCanvas canvas)
    {
        canvas.Panel(0, 0, 360, 152, 34);
        canvas.Well(12, 14, 336, 122, 24, Ink.Hex("EED3A6"));
    }

    /// <summary>One piece of the belt; it tiles without a seam.</summary>
    static void Belt(SKCanvas canvas)
    {
        canvas.Fill(Shape.Box(-1, 0, 77, 56), Light.Down(0, 56, Ink.Hex("7B8A9E"), Ink.Hex("56657C"), Ink.Hex("3E4C62")));
        for (int i = 0; i < 3; i++)
            canvas.Line(Shape.Svg($"M{i * 25 + 6} 10 L{i * 25 + 16} 28 L{i * 25 + 6} 46"), 6, Ink.Hex("FFD24A", 0.9f));
    }

    static void BeltFrame(SKCanvas canvas)
    {
        var frame = Shape.Box(0, 0, 180, 100, 30);
        canvas.Shadow(frame, 6, 6, Ink.Hex("4A2410", 0.4f));
        canvas.FillDown(frame, Ink.Hex("FFB56A"), Ink.Hex("E8762E"), Ink.Hex("B94A1A"));
        canvas.Inner(frame, 0, 3, 2, Ink.White.Fade(0.6f));
        canvas.Inner(frame, 0, -4, 3, Ink.Hex("8A2E0E", 0.6f));
        canvas.Well(14, 16, 152, 68, 20, Ink.Hex("4A566C"));
        foreach (float x in (float[])[26, 154]) canvas.Knob(x, 50, 9, Tone.Gold, 2);
    }

    static void FoodBox(SKCanvas canvas)
    {
        canvas.Art("1f4e6", 75, 104, 150, 130);
        var window = Shape.Box(39, 66, 72, 72, 20);
        canvas.Shadow(window, 3, 4, Ink.Hex("4A2410", 0.4f));
        canvas.FillDown(window, Ink.White, Ink.Hex("FFF1D8"));
        canvas.Inner(window, 0, 3, 3, Ink.Hex("C79A62", 0.4f));
    }
}
