namespace Studio.Drawing;

/// <summary>A family of built-in pictures. Every class that implements this is found by itself.</summary>
public interface IRecipeBook
{
    IEnumerable<Recipe> Recipes();
}
