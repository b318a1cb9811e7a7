using System.Globalization;
using System.Text.Json;
using SkiaSharp;

namespace Engine;

readonly record struct FigureBone(string Name, int Parent, Vector2 Place, float Turn, Vector2 Scale);

readonly record struct FigureSlot(string Name, int Bone, string Region, Vector2 Place, float Turn);

/// <summary>A part of the sheet: where it lies there, in pixels, and around its pivot, in figure units with y down.</summary>
sealed record FigureRegion(SKRect Source, SKRect Target);

/// <summary>A skeleton of pictures with its animations in one costume.</summary>
public sealed class FigureData
{
    readonly Dictionary<string, FigureAnimation> animations = [];
    readonly Dictionary<string, FigureRegion> regions = [];

    FigureData(FigureBone[] bones, FigureSlot[] slots, Picture picture, Material? material, float scale) =>
        (Bones, Slots, Picture, Material, Scale) = (bones, slots, picture, material, scale);

    /// <summary>Of all animations.</summary>
    public IReadOnlyCollection<string> Names => animations.Keys;

    /// <summary>Seconds that an animation lasts; 0 when there is none of that name.</summary>
    public float LengthOf(string animation) => Find(animation)?.Length ?? 0;

    internal FigureBone[] Bones { get; }
    internal FigureSlot[] Slots { get; }
    internal Picture Picture { get; }
    internal Material? Material { get; }

    /// <summary>Canvas units in one figure unit.</summary>
    internal float Scale { get; }

    /// <summary>Works on any thread; all is ready when it returns.</summary>
    /// <exception cref="InvalidDataException">Names the file and what is wrong in it.</exception>
    public static FigureData Create(TextFile description, TextFile skin, Picture picture, Material? material = null, float scale = 1)
    {
        try
        {
            using var json = JsonDocument.Parse(description.Bytes);
            var reader = new FigureReader(json.RootElement);
            var data = new FigureData(reader.ReadBones(), reader.ReadSlots(), picture, material, scale);
            data.ReadSkin(skin);
            foreach (var animation in reader.ReadAnimations(data)) data.animations.Add(animation.Name, animation);
            return data;
        }
        catch (Exception e) when (e is JsonException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            throw new InvalidDataException($"{description.Name} is no figure: {e.Message}", e);
        }
    }

    internal FigureAnimation? Find(string name) => animations.GetValueOrDefault(name);

    /// <summary>Null: this costume has no such part.</summary>
    internal FigureRegion? Region(string name) => regions.GetValueOrDefault(name);

    /// <summary>-1 when there is none. Asked in every frame, so it must not allocate.</summary>
    internal int IndexOfBone(string name)
    {
        var index = Bones.Length - 1;
        while (index >= 0 && Bones[index].Name != name) index--;
        return index;
    }

    /// <summary>The picture's pixels per unit, then a region a line: name x y width height pivotX pivotY.</summary>
    void ReadSkin(TextFile skin)
    {
        var lines = skin.Text.Split('\n', StringSplitOptions.TrimEntries);
        var pixelsPerUnit = Number(lines[0]);
        for (var i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length == 0) continue;
            var words = lines[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length != 7) throw Mistake("\"name x y width height pivotX pivotY\"");
            float[] n = [.. words.Skip(1).Select(Number)];
            // A pixel more on each side keeps the soft edge; the sheet leaves room for it.
            var source = SKRect.Inflate(SKRect.Create(n[0], n[1], n[2], n[3]), 1, 1);
            var target = SKRect.Create((-n[4] - 1) / pixelsPerUnit, (-n[5] - 1) / pixelsPerUnit, source.Width / pixelsPerUnit, source.Height / pixelsPerUnit);
            regions[words[0]] = new(source, target);

            InvalidDataException Mistake(string expected) => new($"{skin.Name}, line {i + 1}: \"{lines[i]}\" must be {expected}.");
        }

        float Number(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidDataException($"{skin.Name}: \"{text}\" must be a number.");
    }
}
