using SkiaSharp;

namespace Engine;

/// <summary>A line and where it stands, measured down from the top of its block.</summary>
sealed record TextLine(List<TextRun> Runs, float Width, float Top, float Bottom, float Baseline)
{
    public int LetterAt(float x)
    {
        if (x < 0 || x > Width) return -1;
        var letter = -1;
        foreach (var run in Runs)
            for (var i = run.First; run.PlaceOf(i) is { } place && place <= x; i++) letter = i;
        return letter;
    }

    /// <summary>Where a letter begins, from the line's left end.</summary>
    public float PlaceOf(int letter)
    {
        foreach (var run in Runs)
            if (run.PlaceOf(letter) is { } place) return place;
        return Width;
    }
}

/// <summary>Letters of one font and colour.</summary>
sealed class TextRun(SKFont font, ushort[] glyphs, float[] places, Color? color, int first)
{
    SKTextBlob? whole;
    SKTextBlob? part;
    int partLength;

    public Color? Color => color;
    public int First => first;
    public int Length => glyphs.Length;

    public float? PlaceOf(int letter) => letter >= first && letter < first + places.Length ? places[letter - first] : null;

    /// <summary>Its first letters, as far as the text is shown; null if none is.</summary>
    public SKTextBlob? Blob(int shownLetters)
    {
        var length = Math.Min(shownLetters - first, glyphs.Length);
        if (length <= 0) return null;
        if (length == glyphs.Length) return whole ??= Build(length);
        if (partLength != length) (part, partLength) = (Build(length), length);
        return part;
    }

    SKTextBlob? Build(int length)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddHorizontalRun(glyphs.AsSpan(0, length), font, places.AsSpan(0, length), 0);
        return builder.Build();
    }
}
