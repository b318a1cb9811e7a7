using System.Globalization;
using SkiaSharp;

namespace Studio.Drawing;

/// <summary>
/// Finds all recipe books. In the built-in files the picture "ui/dialog"
/// becomes <c>ui/dialog.webp</c> and one line of <c>sprites.csv</c> there, under this heading:
/// <code>name,pixelsPerUnit,borderTop,borderRight,borderBottom,borderLeft,marginTop,marginRight,marginBottom,marginLeft,pivotX,pivotY</code>
/// Border and margin are in canvas units (a hundredth of a world unit) from the node's edge: the border inwards, the margin
/// outwards. So the picture is (margin + node + margin) × pixelsPerUnit pixels large, and a frame may stretch only between
/// its borders. The pivot is a share of the node without its margin, from the lower left corner.
/// </summary>
public static class BuiltInPictures
{
    internal const string Heading = "name,pixelsPerUnit,borderTop,borderRight,borderBottom,borderLeft,marginTop,marginRight,marginBottom,marginLeft,pivotX,pivotY";

    public static IEnumerable<Recipe> All() => typeof(IRecipeBook).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IRecipeBook)))
        .SelectMany(type => ((IRecipeBook)Activator.CreateInstance(type)!).Recipes())
        .OrderBy(recipe => recipe.Name, StringComparer.Ordinal);

    /// <summary>Large soft paintings are packed with a little loss, small pictures with sharp edges without any.</summary>
    internal static SKData Encode(SKImage image)
    {
        var large = image.Width * image.Height > 600_000;
        var options = large
            ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 92)
            : new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 20);
        using var pixels = image.PeekPixels();
        return pixels.Encode(options) ?? throw new InvalidOperationException("The picture cannot be encoded.");
    }

    internal static string Line(string name, SpriteShape shape)
    {
        var (border, margin, pivot) = (shape.Border, shape.Margin, shape.Pivot);
        float[] numbers =
        [
            shape.PixelsPerUnit, border.Top, border.Right, border.Bottom, border.Left,
            margin.Top, margin.Right, margin.Bottom, margin.Left, pivot.X, pivot.Y,
        ];
        return $"{name},{string.Join(',', numbers.Select(number => number.ToString(CultureInfo.InvariantCulture)))}";
    }
}
