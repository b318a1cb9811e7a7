using Studio.Build;
using Studio.Drawing;

namespace Studio.Recipes.Pages;

/// <summary>The signs that pop up over a character's head; those with several pictures swell and sway.</summary>
sealed class Bubbles : IRecipeBook
{
    static readonly string[] Signs = ["2757", "2753", "2764-fe0f", "1f4a6", "1f3b5", "1f4a2", "2728", "1f4a4", "1f338", "1f4a1", "2b50", "1f525"];

    public IEnumerable<Recipe> Recipes() => AssetPlan.Addresses.Where(path => path.StartsWith("Stories/Onomatopoeia/") && path.EndsWith(".png")).Select(path =>
    {
        string[] words = Path.GetFileNameWithoutExtension(path).Split('_');
        string sign = Signs[int.Parse(words[1]) - 1];
        int frame = words.Length > 2 ? int.Parse(words[2]) : 0;
        float size = 74 + 8 * MathF.Sin(frame * 1.1f), turn = 9 * MathF.Sin(frame * 0.8f);
        return new Recipe(path, 120, 120, canvas =>
        {
            canvas.Button(8, 4, 104, 100, Tone.White, 46, 6);
            canvas.Fill(Shape.Svg($"M48 100 L72 100 L58 118 Z"), Tone.White.Edge);
            canvas.Art(sign, 60, 51, size, size, turn);
        });
    });
}
