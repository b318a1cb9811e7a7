using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Decoded pixels. Those from a file may be let go and are decoded anew when they are needed again.</summary>
public sealed class Picture
{
    static int decoded;

    readonly Func<SKImage>? decode;
    readonly Picture?[] reduced = new Picture?[8];
    Lazy<SKImage> image;
    Task? waking;
    int reducing;
    Color[]? pixels;

    internal Picture(SKImage image, Func<SKImage>? decode = null) =>
        (Width, Height, this.image, this.decode) = (image.Width, image.Height, new(image), decode);

    Picture(SKSizeI size, Func<SKImage> decode) => (Width, Height, image, this.decode) = (size.Width, size.Height, new(decode), decode);

    public int Width { get; }
    public int Height { get; }

    /// <summary>Row by row from the top, alpha not multiplied in.</summary>
    public ReadOnlySpan<Color> Pixels => pixels ??= ReadPixels();

    /// <summary>Waits for the pixels if they are still being decoded.</summary>
    internal SKImage Image
    {
        get
        {
            LastUse = Environment.TickCount64;
            return image.Value;
        }
    }

    /// <summary>By the machine's clock, in milliseconds.</summary>
    internal long LastUse { get; private set; }

    /// <summary>Takes memory that could be had back.</summary>
    internal bool CanLetGo => decode is not null && image.IsValueCreated;

    /// <summary>A line of a few pixels would lose its colour.</summary>
    internal int MostHalvings => Width < 4 || Height < 4 ? 0 : reduced.Length;

    /// <summary>How many pictures have been decoded by this process.</summary>
    internal static int Decoded => Volatile.Read(ref decoded);

    /// <summary>The machine's own order of channels: on the CPU all others are drawn many times slower.</summary>
    internal static SKImageInfo Form(int width, int height) => new(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);

    /// <summary>That of <see cref="Pixels"/>.</summary>
    static SKImageInfo PlainForm(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);

    /// <exception cref="InvalidDataException">The bytes are no picture.</exception>
    public static Picture Decode(byte[] bytes)
    {
        SKImage Decode() => ReadImage(bytes);
        return new(Decode(), Decode);
    }

    /// <param name="pixels">Row by row from the top, alpha not multiplied in.</param>
    public static Picture Of(int width, int height, ReadOnlySpan<Color> pixels)
    {
        var bytes = new byte[pixels.Length * 4];
        for (var i = 0; i < pixels.Length; i++)
            (bytes[i * 4], bytes[i * 4 + 1], bytes[i * 4 + 2], bytes[i * 4 + 3]) = (Byte(pixels[i].R), Byte(pixels[i].G), Byte(pixels[i].B), Byte(pixels[i].A));
        using var given = SKImage.FromPixelCopy(PlainForm(width, height), bytes);
        using var surface = SKSurface.Create(Form(width, height));
        surface.Canvas.Clear();
        surface.Canvas.DrawImage(given, 0, 0, SKSamplingOptions.Default);
        return new(surface.Snapshot());

        static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
    }

    /// <summary>Knows its size at once and decodes its pixels in the background.</summary>
    /// <exception cref="InvalidDataException">The bytes are no picture.</exception>
    internal static Picture Open(string name, Func<byte[]> read)
    {
        using var codec = ReadHead(read());
        var size = codec.Info.Size;
        var picture = new Picture(size, () => ReadOrEmpty(name, read, size));
        picture.Wake();
        return picture;
    }

    /// <summary>Decodes beside the game what will be drawn soon.</summary>
    internal Task Wake()
    {
        if (image.IsValueCreated) return Task.CompletedTask;
        return waking ??= Run(Loop.Work(), image);

        static Task Run(IDisposable work, Lazy<SKImage> image) => Task.Run(() =>
        {
            using (work) _ = image.Value;
        });
    }

    /// <summary>Whoever draws them at this moment still can.</summary>
    internal void LetGo()
    {
        (image, waking, reducing, pixels) = (new(decode!), null, 0, null);
        Array.Clear(reduced);
    }

    public byte[] ToPng()
    {
        using var data = Image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>The picture at a half, a quarter … of its size: what is drawn small needs no slow sampling. Two threads that ask at once both make it.</summary>
    /// <param name="halvings">Not more than <see cref="MostHalvings"/>.</param>
    internal Picture Reduced(int halvings)
    {
        LastUse = Environment.TickCount64;
        return halvings == 0 ? this : reduced[halvings - 1] ??= Reduced(halvings - 1).Half();
    }

    /// <summary>Whether <see cref="Reduced(int)"/> answers at once. If not, another thread sees to it.</summary>
    internal bool IsReady(int halvings)
    {
        if (halvings == 0 || reduced[halvings - 1] is not null) return true;
        if (reducing < halvings) ReduceBeside(reducing = halvings);
        return false;
    }

    void ReduceBeside(int halvings)
    {
        var work = Loop.Work();
        Task.Run(() =>
        {
            using (work) Reduced(halvings);
        });
    }

    /// <summary>Averages two by two pixels.</summary>
    internal Picture Half()
    {
        int width = (Width + 1) / 2, height = (Height + 1) / 2;
        using var surface = SKSurface.Create(Form(width, height));
        surface.Canvas.Clear();
        surface.Canvas.Scale(0.5f);
        surface.Canvas.DrawImage(Image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear));
        return new(surface.Snapshot());
    }

    static SKCodec ReadHead(byte[] bytes) =>
        SKCodec.Create(SKData.CreateCopy(bytes)) ?? throw new InvalidDataException("The bytes are no PNG, JPEG or WebP picture.");

    static SKImage ReadImage(byte[] bytes)
    {
        using var codec = ReadHead(bytes);
        var bitmap = new SKBitmap(Form(codec.Info.Width, codec.Info.Height));
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            throw new InvalidDataException("The picture's pixels cannot be read.");
        bitmap.SetImmutable();
        Interlocked.Increment(ref decoded);
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>A broken file must not end the frame that draws it.</summary>
    static SKImage ReadOrEmpty(string name, Func<byte[]> read, SKSizeI size)
    {
        try
        {
            return ReadImage(read());
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            Log.Error($"{name}: {e.Message}");
            return SKImage.Create(Form(size.Width, size.Height));
        }
    }

    Color[] ReadPixels()
    {
        var bytes = new byte[Width * Height * 4];
        var handle = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        try { Image.ReadPixels(PlainForm(Width, Height), handle.AddrOfPinnedObject(), Width * 4, 0, 0); }
        finally { handle.Free(); }
        var colors = new Color[Width * Height];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = new(bytes[i * 4] / 255f, bytes[i * 4 + 1] / 255f, bytes[i * 4 + 2] / 255f, bytes[i * 4 + 3] / 255f);
        return colors;
    }
}
