using System.Collections.Concurrent;
using SkiaSharp;
using Studio.Clay;

namespace Studio.Drawing;

/// <summary>The ready-made 3D pictures of <c>content/art</c> by their code, and foods of clay by their name.</summary>
public sealed class ClipArt
{
    static readonly ConcurrentDictionary<string, ClipArt> Loaded = new();

    /// <summary>The whole picture, with the empty part around it.</summary>
    public SKImage Image { get; }

    /// <summary>The part that is really seen.</summary>
    public SKRect Box { get; }

    readonly SKImage token;

    ClipArt(string code)
    {
        var file = Pantry.Find(code)?.Bytes ?? File.ReadAllBytes(Path.Combine(Sources.Content, "art", $"{code}.webp"));
        token = Tracing.Token($"{code} {file.Length}");
        using var bitmap = SKBitmap.Decode(file) ?? throw new FileNotFoundException($"{code} is no picture.");
        Image = SKImage.FromBitmap(bitmap);
        Box = Visible(bitmap);
    }

    public static ClipArt Get(string code) => Loaded.GetOrAdd(code, key => new ClipArt(key));

    /// <summary>How large the picture becomes when its visible part is fitted into a box.</summary>
    public SKSize Fit(float width, float height)
    {
        var scale = Math.Min(width / Box.Width, height / Box.Height);
        return new(Box.Width * scale, Box.Height * scale);
    }

    internal void Draw(SKCanvas canvas, SKPaint paint, float scale)
    {
        var sampling = scale < 0.9f ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear) : new(SKCubicResampler.Mitchell);
        canvas.DrawImage(Tracing.IsOn ? token : Image, SKRect.Create(-Box.MidX, -Box.MidY, Image.Width, Image.Height), sampling, paint);
    }

    /// <summary>The part of a picture that is really seen.</summary>
    internal static SKRect Visible(SKBitmap bitmap)
    {
        // Asked for once: the bitmap's own answer is far too slow for every pixel.
        var (pixels, width) = (bitmap.Pixels, bitmap.Width);
        int left = width, top = bitmap.Height, right = 0, bottom = 0;
        for (var i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].Alpha <= 24) continue;
            int x = i % width, y = i / width;
            (left, top, right, bottom) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1), Math.Max(bottom, y + 1));
        }
        return new(left, top, right, bottom);
    }
}
