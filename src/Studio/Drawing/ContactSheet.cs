/*
 * Lays recipes out in rows on one page and writes it as a PNG. Write works in two passes: the
 * first only measures and notes a corner for each recipe, because the page's height must be known
 * before its surface is made; the second draws each picture and its title there. Both passes take
 * the size from Outer, so the places fit what is drawn.
 */
using SkiaSharp;

namespace Studio.Drawing;

/// <summary>Many pictures on one page, with their names, to be judged at a glance.</summary>
public static class ContactSheet
{
    const float Gap = 18, Caption = 22, Largest = 470;

    public static void Write(IEnumerable<Recipe> recipes, string file, float width = 1500)
    {
        var places = new List<(Recipe Recipe, SKPoint Corner)>();
        float x = Gap, y = Gap, row = 0;
        foreach (var recipe in recipes)
        {
            var size = Outer(recipe);
            var needed = Math.Max(size.Width, Lettering(1).Width(Title(recipe))) + Gap;
            // With a width of 1500, pictures 470 wide need 488 each and start at 18, 506 and 994;
            // the fourth would end at 1970 and opens a new row.
            if (x + needed > width)
            {
                (x, y, row) = (Gap, y + row + Caption + Gap, 0);
            }
            places.Add((recipe, new(x, y)));
            x += needed;
            row = Math.Max(row, size.Height);
        }
        // The last row was not closed by a break, so its height and caption are added here.
        var pixels = new SKImageInfo((int)width, (int)(y + row + Caption + Gap), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.Clear(Ink.PageDark);
        foreach (var (recipe, corner) in places)
        {
            using var picture = recipe.Draw();
            var size = Outer(recipe);
            surface.Canvas.DrawImage(picture, SKRect.Create(corner.X, corner.Y, size.Width, size.Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            surface.Canvas.Write(Title(recipe), corner.X, corner.Y + size.Height + Caption / 2, Lettering(0));
        }
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var image = surface.Snapshot();
        using var output = File.Create(file);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(output);
    }

    static string Title(Recipe recipe) => Path.GetFileNameWithoutExtension(recipe.Name);

    static Lettering Lettering(float align) => new(13) { Color = Ink.Brown, Bold = false, Align = align };

    /// <summary>As large as in the game, but for paintings that would fill the page.</summary>
    static SKSize Outer(Recipe recipe)
    {
        float width = recipe.Margin.Left + recipe.Size.Width + recipe.Margin.Right, height = recipe.Margin.Top + recipe.Size.Height + recipe.Margin.Bottom;
        // Never enlarges: 940 by 500 becomes 470 by 250, while 300 by 200 stays.
        var scale = Math.Min(1, Largest / Math.Max(width, height));
        return new(width * scale, height * scale);
    }
}
