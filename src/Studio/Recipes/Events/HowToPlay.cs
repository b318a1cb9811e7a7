using SkiaSharp;
using Studio.Drawing;
using Studio.Recipes.Food;

namespace Studio.Recipes.Events;

/// <summary>The pictures between the sentences of the events' pages.</summary>
sealed class HowToPlay : IRecipeBook
{
    const float Width = 600, Height = 220;

    public IEnumerable<Recipe> Recipes()
    {
        yield return Card("101-run", "FFE3A8", "FFC98A", canvas =>
        {
            Board(canvas, 98, ["1f353", "ricebowl", "1f34b"], 0);
            Arrow(canvas, 200);
            Board(canvas, 300, ["1f95a", "1f355", "1f353"], 1);
            Arrow(canvas, 400);
            Board(canvas, 502, ["ricebowl", "1f369", "1f95a"], 2);
        });
        yield return Card("101-coins", "FFD9C4", "FFB08A", canvas =>
        {
            Coin(canvas, "1f37d-fe0f", new(Ink.Hex("FFA98A"), Ink.Hex("D2603F")), 110);
            Arrow(canvas, 220);
            canvas.Art("1f50d", 318, 112, 96, 96);
            canvas.Art("1f969", 412, 116, 92, 92);
            canvas.Art("1f455", 512, 112, 104, 104);
        });
        yield return Card("210401-eggs", "CDEFFA", "BFE8A0", canvas =>
        {
            Board(canvas, 98, ["1f353", "ricebowl", "1f34b"], 0);
            Arrow(canvas, 206);
            for (var i = 0; i < 3; i++)
            {
                var look = i;
                canvas.At(308 + i * 104, 108, 0.82f, (i - 1) * 8, () => Eggs.Paint(canvas, look));
            }
            Spring.Grass(canvas, 236, 196, 348, 44);
        });
        yield return Card("210401-story", "D6F4E6", "A8E0CC", canvas =>
        {
            canvas.At(140, 108, 0.95f, -6, () => Eggs.Paint(canvas, 2));
            Arrow(canvas, 266);
            canvas.Art("1f4d6", 430, 112, 190, 160);
            foreach (var (x, y, radius) in new[] { (330f, 60f, 14f), (540, 50, 18), (556, 160, 12) }) canvas.Spark(x, y, radius);
        });
    }

    static Recipe Card(string name, string above, string below, Action<SKCanvas> paint) => new($"webview/event/{name}.webp", Width, Height, canvas =>
    {
        var card = Shape.Box(0, 0, Width, Height, 26);
        canvas.Inside(card, () =>
        {
            canvas.FillDown(card, Ink.Hex(above), Ink.Hex(below));
            canvas.Glow(120, 20, 260, Ink.White, 0.7f);
            paint(canvas);
        });
        canvas.Line(Shape.Box(3, 3, Width - 6, Height - 6, 23), 6, Ink.Hex("FFFDF6"));
    }) { PixelsPerUnit = 1.5f };

    /// <summary>A few tiles on a board, of which there are always more.</summary>
    static void Board(SKCanvas canvas, float x, string[] foods, int number)
    {
        canvas.Button(x - 78, 38, 156, 146, Tone.White, 20);
        for (var i = 0; i < foods.Length; i++)
        {
            var food = foods[i];
            canvas.At(x - 66 + i * 45, 62 + (i + number) % 2 * 12, 0.58f, 0, () => TileArt.Paint(canvas, food));
        }
    }

    static void Arrow(SKCanvas canvas, float x) => canvas.At(x, 110, 0.9f, 0, () =>
        canvas.Puffy(Shape.Svg($"M-20 0 L4 0").Outlined(15).Plus(Shape.ArrowHead(4, 0, 0, 19, 17, 5)), Tone.Coral));

    static void Coin(SKCanvas canvas, string sign, Tone tone, float x)
    {
        foreach (var (right, down) in new[] { (-44f, 26f), (44, 26), (0, -18) })
            canvas.At(x + right - 46, 110 + down - 46, 0.72f, 0, () => Items.PaintToken(canvas, tone, sign));
    }
}
