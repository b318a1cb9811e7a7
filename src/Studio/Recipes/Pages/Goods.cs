using SkiaSharp;
using Studio.Build;
using Studio.Drawing;

namespace Studio.Recipes.Pages;

/// <summary>What the shop sells: boosters alone and in baskets, crystals in growing heaps, presents.</summary>
sealed class Goods : IRecipeBook
{
    static readonly Action<SKCanvas>[] Boosters =
    [
        canvas => canvas.At(0, 0, 1.15f, 0, () => Signs.Swap(canvas)), canvas => canvas.Art("1f50d", 0, 0, 84, 84),
        canvas => canvas.At(0, 0, 1.15f, 0, () => Signs.Shuffle(canvas)), canvas => canvas.Art("1f425", 0, 0, 84, 84),
    ];

    public IEnumerable<Recipe> Recipes() => AssetPlan.Addresses.Where(path => path.StartsWith("Shops/large_")).Select(path =>
    {
        string[] words = Path.GetFileNameWithoutExtension(path).Split('_');
        int number = int.Parse(words[2]);
        return new Recipe(path, 128, 128, canvas =>
        {
            switch (words[1])
            {
                case "7": Booster(canvas, number / 100 % 100 - 1, isSet: number < 20000000); break;
                case "8": Crystals(canvas, number % 1000); break;
                default: Present(canvas, number); break;
            }
        });
    });

    static void Booster(SKCanvas canvas, int kind, bool isSet)
    {
        if (!isSet)
        {
            canvas.At(64, 64, 1.2f, 0, () => Boosters[kind](canvas));
            return;
        }
        foreach (var (x, y, turn) in new[] { (40, 42, -14), (88, 42, 14), (64, 34, 0) }) canvas.At(x, y, 0.62f, turn, () => Boosters[kind](canvas));
        canvas.Art("1f9fa", 64, 84, 104, 76);
    }

    static void Crystals(SKCanvas canvas, int size)
    {
        int count = size switch { 101 => 1, 103 => 3, 105 => 5, 110 => 7, 115 => 9, 125 => 12, _ => 6 };
        for (int i = count - 1; i >= 0; i--)
        {
            int row = i < 4 ? 0 : i < 8 ? 1 : 2, place = i - row * 4, inRow = Math.Min(4, count - row * 4);
            float x = 64 + (place - (inRow - 1) / 2f) * 26, large = count == 1 ? 100 : 52;
            canvas.Art("1f48e", x, count == 1 ? 64 : 92 - row * 27, large, large * 0.9f, (place * 37 + row * 11) % 20 - 10);
        }
        if (size == 201) canvas.Art("1f381", 96, 94, 54, 54);
    }

    static void Present(SKCanvas canvas, int number)
    {
        int first = number % 4;
        canvas.At(38, 44, 0.7f, -10, () => Boosters[first](canvas));
        canvas.At(90, 44, 0.7f, 10, () => Boosters[(first + 1) % 4](canvas));
        canvas.Standing(number < 20000000 ? "1f4c5" : "1f381", 64, 82, 78, 78);
    }
}
