using Studio.Drawing;

namespace Studio.Recipes.Food;

/// <summary>Every food as a picture for lists and as a tile of the board.</summary>
sealed class Foods : IRecipeBook
{
    public IEnumerable<Recipe> Recipes()
    {
        foreach (var food in Things.Rows("foods"))
        {
            string id = food["id"], art = food["art"];
            yield return new($"Foods/food_{id}.png", 128, 128, canvas => canvas.Standing(art, 64, 62, 112, 108));
            yield return TileArt.Recipe($"Puzzle/Tiles/tile_{id}.png", canvas => TileArt.Paint(canvas, art));
        }
        yield return TileArt.Recipe("Puzzle/Tiles/gimmicktile_10000101.png", TileArt.PaintBird);
    }
}
