using SkiaSharp;
using Studio.Build;
using Studio.Drawing;
using Studio.Recipes.Food;

namespace Studio.Boards;

/// <summary>Every stage as the game deals it, to judge its shape, its layers and how its foods stand beside each other.</summary>
static class BoardPicture
{
    const float Width = 660, Height = 800, CellWidth = 37.5f, CellHeight = 31.25f, Small = 0.34f;

    static readonly SKColor Page = Ink.Hex("F6DFB8"), Covered = Ink.Hex("8CC6EE");

    /// <summary>Named "boards/2-001" by country and stage.</summary>
    public static IEnumerable<Recipe> All(Workspace workspace)
    {
        var master = workspace.Master.Build();
        var layouts = workspace.Layouts.Numbers.ToDictionary(number => number, workspace.Layouts.Get);
        var foods = workspace.Table("things/foods.csv").Rows.ToDictionary(line => line.Int("id"), line => line["art"]);
        foreach (var stage in Course.ReadAll(workspace))
            yield return new($"boards/{stage.Country}-{stage.Number:000} {stage.Shape}", Width * Small, Height * Small, canvas =>
            {
                canvas.Scale(Small);
                var row = PuzzleStage.Read(master, PuzzleGameType.Normal, stage.Id)!;
                Paint(canvas, new PuzzlePlay(master, row, layouts, LayoutBook.AddBase(), new RandomUtil((uint)stage.Id)).Board, foods);
            });
    }

    static void Paint(SKCanvas canvas, Board board, Dictionary<int, string> foods)
    {
        canvas.Fill(Shape.Box(0, 0, Width, Height, 20), Page);
        foreach (var tile in board.Tiles.Where(tile => !tile.IsLine).OrderBy(tile => tile.SortValue))
            canvas.At(30 + tile.X * CellWidth - tile.Z * 15, 25 + (20 - tile.Y) * CellHeight + tile.Z * 15, 1, 0, () =>
            {
                canvas.Shadow(Shape.Box(0, 0, 75, 125, 14), 6, 5, Ink.Shade.Fade(0.35f));
                if (foods.TryGetValue(tile.TileID, out var food)) TileArt.Paint(canvas, food);
                else TileArt.PaintBird(canvas);
                if (!board.IsUncovered(tile)) canvas.Fill(Shape.Box(0, 0, 75, 125, 14), Covered.Fade(0.45f));
            });
    }
}
