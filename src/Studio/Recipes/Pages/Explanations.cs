using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Figures;
using Studio.Recipes.Food;
using Studio.Recipes.Puzzle;

namespace Studio.Recipes.Pages;

/// <summary>The pictures of the tutorial: each shows what its sentence says, in the game's own pieces.</summary>
sealed class Explanations : IRecipeBook
{
    const float Width = 600, Height = 400;

    public IEnumerable<Recipe> Recipes()
    {
        yield return Card("explain_201_1", Kitchen, canvas => Tiles(canvas, ["1f353", "1f34b", "1f353"], chosen: 0b101));
        yield return Card("explain_201_2", Kitchen, canvas =>
        {
            Tiles(canvas, ["1f95a", "1f955", "1f95a"], chosen: 0b101, left: 38);
            Cross(canvas, 183, 236);
            Tiles(canvas, ["1f353"], chosen: 0, left: 398, top: 168);
            canvas.Fill(Shape.Box(398, 168, 89, 149, 16), Ink.Hex("6FB4E4", 0.55f));
            Tiles(canvas, ["1f34b"], chosen: 1, left: 456, top: 78);
            Cross(canvas, 443, 284);
        });
        yield return Card("tutorial_image_0302", Kitchen, canvas =>
        {
            Tiles(canvas, ["1f353", "1f353"], chosen: 0b11, left: 60);
            Arrow(canvas, 300, 200, 0);
            canvas.Write("5", 420, 185, Headline(170));
            canvas.Write("コンボ", 430, 295, Headline(60));
        });
        yield return Card("tutorial_image_0303", Fever, canvas =>
        {
            Tiles(canvas, ["1f353", "1f34b", "1f95a", "1f34b"], chosen: 0b0101, top: 160);
            canvas.Write("フィーバー！", 300, 95, Headline(76));
        });
        yield return Card("tutorial_image_0304", Room, canvas =>
        {
            Person(canvas, 2, 40);
            canvas.Standing("1f373", 380, 190, 170, 160);
        });
        yield return Card("tutorial_image_0305", Room, canvas =>
        {
            Wish(canvas, 4, "riceball");
            Arrow(canvas, 500, 210, -120);
        });
        yield return Card("tutorial_image_0306", Garden, canvas =>
        {
            canvas.At(160, 190, 2.2f, 0, () => Signs.Coin(canvas));
            Arrow(canvas, 290, 190, 0);
            House(canvas, 440, 3);
        });
        yield return Card("tutorial_image_0602", Kitchen, canvas =>
        {
            Booster(canvas, 55, "ペアが\nわかる", () => canvas.Art("1f50d", 0, 0, 84));
            Booster(canvas, 180, "ぜんぶ\nまぜる", () => Signs.Shuffle(canvas));
            Booster(canvas, 305, "ふたつを\nいれかえ", () => Signs.Swap(canvas));
            Booster(canvas, 430, "ことりに\nかわる", () => canvas.Art("1f425", 0, 0, 84));
        });
        yield return Card("tutorial_image_0603", Kitchen, canvas =>
        {
            Tiles(canvas, ["1f353", "1f353"], chosen: 0b11, left: 50);
            Arrow(canvas, 285, 200, 0);
            Gauge(canvas, 440, 200);
        });
        yield return Card("tutorial_image_0604", Room, canvas =>
        {
            Person(canvas, 17, 30);
            canvas.Standing("1f363", 390, 210, 180, 160);
        });
        yield return Card("tutorial_image_0605", Garden, canvas =>
        {
            Person(canvas, 17, 60);
            Person(canvas, 2, 290);
        });
        yield return Card("tutorial_image_1301", Sea, canvas =>
        {
            House(canvas, 110, 3, 2);
            House(canvas, 300, 4, 3);
            House(canvas, 490, 4, 4);
        });
        yield return Card("tutorial_image_1401", Kitchen, canvas =>
        {
            foreach (var x in (float[])[170, 360]) Tile(canvas, x, TileArt.PaintBird);
            canvas.Art("1f425", 300, 90, 120, 110, -8);
        });
        yield return Card("tutorial_image_1411", Kitchen, canvas =>
        {
            canvas.At(300, 258, 1.2f, 0, () => Gimmicks.Conveyor(canvas, 405));
            Tiles(canvas, ["1f353", "1f34b", "1f95a", "1f353"], chosen: 0, top: 110);
        });
        yield return Card("tutorial_image_1422", Kitchen, canvas =>
        {
            canvas.At(30, 124, 1, 0, () => Gimmicks.Queue(canvas, "1f353", "1f34b", "1f95a", "1f955"));
            canvas.Standing("1f69a", 490, 200, 156, 140);
        });
        yield return Card("tutorial_image_1432", Kitchen, canvas =>
        {
            canvas.At(38, 70, 1.4f, 0, () => Gimmicks.FullBox(canvas, "1f353"));
            Arrow(canvas, 310, 210, 180);
            Tiles(canvas, ["1f353", "1f353"], chosen: 0b11, left: 380);
        });
        yield return Card("tutorial_image_1501", Kitchen, canvas =>
        {
            canvas.Standing("1f3c6", 150, 200, 190, 200);
            Arrow(canvas, 300, 200, 0);
            canvas.Standing("1f36a", 450, 205, 150, 150);
        });
    }

    static Recipe Card(string name, Action<SKCanvas> ground, Action<SKCanvas> paint) => new($"Tutorial/{name}.png", Width, Height, canvas =>
    {
        var frame = Shape.Box(0, 0, Width, Height, 34);
        canvas.Inside(frame, () =>
        {
            ground(canvas);
            paint(canvas);
        });
        canvas.Line(Shape.Box(4, 4, Width - 8, Height - 8, 30), 8, Light.Down(0, Height, Ink.Hex("FFFDF6"), Ink.Hex("EBD3AC")));
    }) { PixelsPerUnit = 1.5f };

    static void Kitchen(SKCanvas canvas)
    {
        canvas.FillDown(Shape.Box(0, 0, Width, Height), Ink.Hex("FFF0D2"), Ink.Hex("F7CF98"));
        for (var row = 0; row < 5; row++)
            for (var column = -1; column < 7; column++)
                canvas.Fill(Shape.Box(column * 92 + row % 2 * 46 + 3, row * 92 + 3, 86, 86, 12), Ink.White.Fade(0.22f));
        canvas.Glow(120, 40, 320, Ink.White, 0.6f);
    }

    static void Fever(SKCanvas canvas)
    {
        canvas.FillDown(Shape.Box(0, 0, Width, Height), Ink.Hex("7A4AC8"), Ink.Hex("E0609A"));
        foreach (var (x, color) in new[] { (80f, "FFD24A"), (300f, "7AE0FF"), (520f, "FF9ACB") }) canvas.Glow(x, 60, 230, Ink.Hex(color), 0.55f);
    }

    static void Room(SKCanvas canvas)
    {
        canvas.FillDown(Shape.Box(0, 0, Width, Height), Ink.Hex("FFF3DA"), Ink.Hex("FBE2B8"));
        for (float x = 20; x < Width; x += 112) canvas.FillDown(Shape.Box(x, 24, 92, 190, 6), Ink.White.Fade(0.75f), Ink.Hex("FFF6DC", 0.7f));
        canvas.FillDown(Shape.Box(0, 262, Width, 140), Ink.Hex("E8B277"), Ink.Hex("D39A5E"));
        canvas.Fill(Shape.Box(0, 252, Width, 14), Ink.Hex("86523A"));
    }

    static void Garden(SKCanvas canvas)
    {
        canvas.FillDown(Shape.Box(0, 0, Width, Height), Ink.Hex("9BD8F6"), Ink.Hex("DFF6E6"), Ink.Hex("B8E08E"));
        canvas.Fill(Shape.Oval(140, 400, 330, 130), Ink.Hex("A6D97E"));
        canvas.Fill(Shape.Oval(480, 420, 330, 150), Ink.Hex("8FCB6B"));
    }

    static void Sea(SKCanvas canvas) => canvas.FillDown(Shape.Box(0, 0, Width, Height), Ink.Hex("C4F8E8"), Ink.Hex("84D8F0"), Ink.Hex("6CC6EE"));

    static void Tile(SKCanvas canvas, float x, Action<SKCanvas> paint, float top = 120)
    {
        canvas.Shadow(Shape.Box(x, top, 90, 150, 16), 9, 8, Ink.Hex("7A3E14", 0.35f));
        canvas.At(x, top, 1.2f, 0, () => paint(canvas));
    }

    /// <param name="chosen">One bit for each tile, from the right.</param>
    static void Tiles(SKCanvas canvas, string[] foods, int chosen, float left = -1, float top = 120)
    {
        if (left < 0) left = (Width - foods.Length * 100) / 2;
        // The light lies under all tiles, so that none shines on its neighbour.
        for (var i = 0; i < foods.Length; i++)
            if ((chosen >> (foods.Length - 1 - i) & 1) != 0) canvas.Shadow(Shape.Box(left + i * 100 - 5, top - 5, 100, 160, 20), 0, 5, Ink.Hex("FFC400"));
        for (var i = 0; i < foods.Length; i++)
        {
            var food = foods[i];
            Tile(canvas, left + i * 100, tile => TileArt.Paint(tile, food), top);
        }
    }

    /// <summary>Says that a tile cannot be taken.</summary>
    static void Cross(SKCanvas canvas, float x, float y) => canvas.At(x, y, 0.9f, 0, () =>
    {
        var cross = Shape.Svg($"M-21 -21 L21 21 M21 -21 L-21 21");
        canvas.Line(cross, 26, Ink.White);
        canvas.Line(cross, 14, Tone.Coral.Main);
    });

    static void Arrow(SKCanvas canvas, float x, float y, float turn) => canvas.At(x, y, 1.6f, turn, () =>
        canvas.Puffy(Shape.Svg($"M-26 0 L8 0").Outlined(15).Plus(Shape.ArrowHead(10, 0, 0, 19, 17, 5)), Tone.Coral));

    static Lettering Headline(float size) => new(size)
    {
        Outline = Ink.Hex("B8401E"), OutlineWidth = size / 10, ShadowDown = size / 14, Color = Ink.Hex("FFC62E"),
    };

    static void Booster(SKCanvas canvas, float x, string use, Action paint)
    {
        canvas.Button(x, 90, 112, 122, Tone.White, 28);
        canvas.At(x + 56, 145, 1, 0, paint);
        var lines = use.Split('\n');
        for (var i = 0; i < lines.Length; i++) canvas.Write(lines[i], x + 56, 250 + i * 34, new(26) { Color = Ink.Hex("5A3A28"), ShadowDown = 0 });
    }

    /// <summary>The partner's face in a full ring.</summary>
    static void Gauge(SKCanvas canvas, float x, float y)
    {
        canvas.Glow(x, y, 160, Ink.Hex("FFE45A"), 0.9f);
        canvas.Fill(Shape.Circle(x, y, 96), Ink.White);
        canvas.Line(Shape.Circle(x, y, 80), 20, Light.Across(x - 80, y + 80, x + 80, y - 80, Ink.Hex("FFB62E"), Ink.Hex("FF7A3A"), Ink.Hex("F2584A")));
        canvas.Art("1f430", x, y, 116);
    }

    static void Person(SKCanvas canvas, int number, float left)
    {
        using var picture = PortraitBook.GreetingOf(number).Picture;
        canvas.Put(picture, SKRect.Create(left, 30, 300, 338));
    }

    static void Wish(SKCanvas canvas, int person, string dish)
    {
        Person(canvas, person, 30);
        canvas.Button(320, 60, 220, 190, Tone.White, 46);
        canvas.Fill(Shape.Svg($"M330 170 L300 200 L340 200 Z"), Tone.White.Main);
        canvas.Standing(dish, 430, 150, 150, 130);
    }

    static void House(SKCanvas canvas, float x, int level, int country = 2)
    {
        using var picture = Maps.MapBook.RestaurantOf(country, level).Picture;
        canvas.Put(picture, SKRect.Create(x - 125, 70, 250, 250));
    }
}
