using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>The program's own fonts, by file name; no font of the system is ever used.</summary>
static class Fonts
{
    /// <summary>Whoever lacks a character gets it from the first of these that has it.</summary>
    static readonly string[] Names = ["ExtraBold", "Medium"];

    const char Missing = '□';
    static readonly ConcurrentDictionary<string, SKTypeface> Faces = new();
    static readonly Dictionary<(SKTypeface, float), SKFont> Sized = [];

    public static SKTypeface Get(string name) => Faces.GetOrAdd(name, static name =>
    {
        var file = $"fonts/{name}.ttf";
        var path = Loop.Current.Content.Find(file) ?? throw new FileNotFoundException($"The font {file} is missing from the content.");
        return SKTypeface.FromFile(path) ?? throw new InvalidDataException($"{path} is no font.");
    });

    /// <summary>
    /// The glyph of a character with the face that has it; a box if none does, as for a player's name from another language.
    /// A full-width Latin letter looks like a usual one, so that no gap parts it from the number behind it.
    /// </summary>
    public static (SKTypeface Face, ushort Glyph) Find(SKTypeface first, int character)
    {
        if (character is (>= 'Ａ' and <= 'Ｚ') or (>= 'ａ' and <= 'ｚ')) character -= 'Ａ' - 'A';
        if (At(first, 1).GetGlyph(character) is not 0 and var glyph) return (first, glyph);
        foreach (var name in Names)
            if (Get(name) is var face && At(face, 1).GetGlyph(character) is not 0 and var found) return (face, found);
        return character < ' ' ? (first, (ushort)0) : Find(first, Missing);
    }

    public static SKFont At(SKTypeface face, float size)
    {
        if (Sized.TryGetValue((face, size), out var font)) return font;
        return Sized[(face, size)] = new(face, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            BaselineSnap = false,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
    }
}
