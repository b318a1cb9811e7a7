using SkiaSharp;
using Studio.Boards;
using Studio.Drawing;
using Studio.Sounds;

namespace Studio.Build;

/// <summary>Shows a group of pictures on one page: recipes by the beginning of their names, dealt boards ("boards/2"), or effects as one reel ("Se_puzzle").</summary>
static class SheetCommand
{
    public static int Run(string root, string group, bool onlyChanged)
    {
        using var store = Store.Open(root);
        var workspace = Workspace.Open(root, store);
        var file = Path.Combine(Sources.Sheets, group.Replace('/', '-'));
        if (group.StartsWith("Se_", StringComparison.Ordinal))
        {
            file += ".wav";
            SoundReel.Write(Effect.ReadAll(workspace, new(workspace)).Values.Where(effect => effect.Name.StartsWith(group, StringComparison.Ordinal)), file);
            Console.WriteLine(file);
            return 0;
        }
        if (group.StartsWith("songs", StringComparison.Ordinal))
        {
            SongPicture.WriteAll(workspace, group, Sources.Sheets);
            return 0;
        }
        file += ".png";
        var all = group.StartsWith("boards", StringComparison.Ordinal) ? BoardPicture.All(workspace) : BuiltInPictures.All();
        var recipes = all.Where(recipe => recipe.Name.StartsWith(group, StringComparison.Ordinal));
        if (onlyChanged) recipes = recipes.SelectMany(recipe => Compare(workspace, recipe));

        ContactSheet.Write(recipes, file);
        Console.WriteLine(file);
        return 0;
    }

    /// <summary>The picture of the last build and the present one, if they differ.</summary>
    static IEnumerable<Recipe> Compare(Workspace workspace, Recipe recipe)
    {
        var file = Path.HasExtension(recipe.Name) ? Path.Combine("Assets", "AssetBundle", recipe.Name) : Path.Combine("builtin", $"{recipe.Name}.webp");
        file = Path.Combine(workspace.Output, file);
        if (!File.Exists(file)) return [recipe];
        var before = File.ReadAllBytes(file);
        if (Painter.Paint(recipe).AsSpan().SequenceEqual(before)) return [];
        using var old = SKBitmap.Decode(before);
        var size = new SKSize(old.Width / recipe.PixelsPerUnit, old.Height / recipe.PixelsPerUnit);
        var picture = SKImage.FromBitmap(old);
        return [new($"{Path.ChangeExtension(recipe.Name, null)} before", size, canvas => canvas.Put(picture, SKRect.Create(size.Width, size.Height))) { PixelsPerUnit = recipe.PixelsPerUnit }, recipe];
    }
}
