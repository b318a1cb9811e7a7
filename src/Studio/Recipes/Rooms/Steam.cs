using SkiaSharp;
using Studio.Drawing;

namespace Studio.Recipes.Rooms;

/// <summary>The puff that rises from a stove in use; its motion is in content/assets/Restaurant/CookingEffect.</summary>
sealed class Steam : IRecipeBook
{
    public IEnumerable<Recipe> Recipes() => [new("Restaurant/CookingEffect/CookingEffect.png", 44, 40, Paint)];

    static void Paint(SKCanvas canvas)
    {
        using var puff = Shape.Circle(14, 23, 10).Op(Shape.Circle(23, 15, 12), SKPathOp.Union).Op(Shape.Circle(32, 23, 9), SKPathOp.Union)
            .Op(Shape.Oval(23, 28, 15, 8), SKPathOp.Union);
        canvas.Fill(puff, Light.Down(4, 36, Ink.White, Ink.Hex("DCE9F2")));
        canvas.Inner(puff, -2, -3, 4, Ink.Hex("9DB9CC").Fade(0.5f));
    }
}
