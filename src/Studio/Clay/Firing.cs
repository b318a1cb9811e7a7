using SkiaSharp;
using Studio.Drawing;

namespace Studio.Clay;

/// <summary>
/// A clay picture that takes too long to be made with every build. The command <c>render</c> makes it once, into
/// <c>content/rendered/</c>, and it is committed. Builds take what lies there, and tell when its recipe has changed since.
/// </summary>
/// <param name="Name">"figures/100020001-cook".</param>
/// <param name="Recipe">Stands for all that decides the picture.</param>
public sealed record Firing(string Name, Func<Fingerprint> Recipe, Func<(SKImage Picture, string? Text)> Render)
{
    /// <summary>The picture's pixels, where the recipe knows them beforehand.</summary>
    public SKSizeI Size { get; init; }

    public static string Folder => Path.Combine(Sources.Content, "rendered");
    string PathTo(string ending) => Path.Combine(Folder, $"{Name}.{ending}");

    public bool IsDone => File.Exists(PathTo("webp"));

    /// <summary>Stands for what lies there, for all that is painted with it.</summary>
    public string Key => string.Join(' ', new[] { "webp", "txt" }.Select(PathTo).Where(File.Exists).Select(file => RuntimeUtility.BytesToMd5(File.ReadAllBytes(file))));

    /// <summary>The finished picture as it lies in the file.</summary>
    public byte[] Bytes => Read("webp");

    /// <summary>What belongs to the picture as text: the places of a figure's pieces.</summary>
    public string Text => System.Text.Encoding.UTF8.GetString(Read("txt"));

    /// <summary>The finished picture, to be painted with.</summary>
    public SKImage Picture => Tracing.IsOn ? Tracing.Token($"{Name} {Key}") : SKImage.FromEncodedData(Bytes) ?? throw new InvalidDataException($"{PathTo("webp")} is no picture.");

    byte[] Read(string ending)
    {
        var file = PathTo(ending);
        return File.Exists(file) ? File.ReadAllBytes(file) : throw new FileNotFoundException($"{Name} has not been rendered: run the command \"render {Name}\".");
    }

    public void Make()
    {
        var (picture, text) = Render();
        Directory.CreateDirectory(Path.GetDirectoryName(PathTo("webp"))!);
        if (text != null) File.WriteAllText(PathTo("txt"), text);
        using var pixels = picture.PeekPixels();
        using var data = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 90)) ?? throw new InvalidOperationException($"{Name} cannot be encoded.");
        File.WriteAllBytes(PathTo("webp"), data.ToArray());
    }
}
