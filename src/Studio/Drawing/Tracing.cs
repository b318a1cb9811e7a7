using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Studio.Drawing;

/// <summary>
/// While a drawing is only recorded to see whether it has changed, ready-made pictures are replaced by a few coloured points that
/// stand for them: packing the real ones would take longer than painting.
/// </summary>
static class Tracing
{
    [ThreadStatic] static bool isOn;

    public static bool IsOn => isOn;

    public static void Run(Action paint)
    {
        isOn = true;
        try
        {
            paint();
        }
        finally
        {
            isOn = false;
        }
    }

    /// <summary>A row of points whose colours tell one key from another.</summary>
    public static SKImage Token(string key)
    {
        var hash = MD5.HashData(Encoding.UTF8.GetBytes(key));
        using var bitmap = new SKBitmap(new SKImageInfo(5, 1, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var i = 0; i < bitmap.Width; i++) bitmap.SetPixel(i, 0, new(hash[i * 3], hash[i * 3 + 1], hash[i * 3 + 2]));
        return SKImage.FromBitmap(bitmap);
    }
}
