/*
 * Computes each target pixel from the source's pixels. Point and Bilinear differ in the ratio that
 * leads from target to source places and in whether Scale picks one pixel or mixes four. Rows run
 * in parallel without a lock, because each writes only its own stretch of the target array.
 */
namespace Gallery;

/// <summary>Gives pictures another size, many rows at once.</summary>
public static class TextureScale
{
    /// <summary>Takes the nearest pixels.</summary>
    public static Picture Point(Picture source, int width, int height) =>
        Scale(source, width, height, new((float)source.Width / width, (float)source.Height / height), isSmooth: false);

    /// <summary>Mixes the four pixels around each place.</summary>
    public static Picture Bilinear(Picture source, int width, int height) =>
        Scale(source, width, height, new((source.Width - 1f) / width, (source.Height - 1f) / height), isSmooth: true);

    static Picture Scale(Picture source, int width, int height, Vector2 ratio, bool isSmooth)
    {
        var (from, to) = (source.Pixels.ToArray(), new Color[width * height]);
        Parallel.For(0, height, y =>
        {
            for (var x = 0; x < width; x++) to[y * width + x] = isSmooth ? Mix(x * ratio.X, y * ratio.Y) : At((int)(x * ratio.X), (int)(y * ratio.Y));
        });
        return Picture.Of(width, height, to);

        Color Mix(float x, float y)
        {
            // From 5 to 8 columns the ratio is 0.5, so x = 3 reads place 1.5: half of column 1,
            // half of column 2.
            var (left, top) = ((int)x, (int)y);
            return Color.Lerp(
                Color.Lerp(At(left, top), At(left + 1, top), x - left),
                Color.Lerp(At(left, top + 1), At(left + 1, top + 1), x - left), y - top);
        }

        // Holds indices at the last row and column, since Mix also asks for the neighbour beyond
        // the edge.
        Color At(int x, int y) => from[Math.Min(y, source.Height - 1) * source.Width + Math.Min(x, source.Width - 1)];
    }
}
