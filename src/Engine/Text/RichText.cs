using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>A character with what the tags around it say.</summary>
readonly record struct Letter(int Character, Color? Color, float? Size);

/// <summary>Reads the tags "color" and "size"; any other angle bracket is shown as written.</summary>
static class RichText
{
    public static List<Letter> Parse(string text)
    {
        text = text.Normalize(NormalizationForm.FormC);
        var letters = new List<Letter>(text.Length);
        var colors = new Stack<Color?>([null]);
        var sizes = new Stack<float?>([null]);
        for (var i = 0; i < text.Length;)
        {
            if (text[i] == '<' && ReadTag(text.AsSpan(i), colors, sizes) is > 0 and var length)
            {
                i += length;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used);
            i += used;
            // A backslash and an n stand for a break where a file cannot hold one.
            if (rune.Value == '\\' && i < text.Length && text[i] == 'n') (rune, i) = (new('\n'), i + 1);
            if (rune.Value != '\r') letters.Add(new(rune.Value, colors.Peek(), sizes.Peek()));
        }
        return letters;
    }

    /// <summary>The length of the tag that begins here; 0 if there is none.</summary>
    static int ReadTag(ReadOnlySpan<char> text, Stack<Color?> colors, Stack<float?> sizes)
    {
        var end = text.IndexOf('>');
        if (end < 0) return 0;
        var tag = text[1..end];
        if (tag is "/color" && colors.Count > 1) colors.Pop();
        else if (tag is "/size" && sizes.Count > 1) sizes.Pop();
        else if (tag.StartsWith("color=") && ReadColor(tag[6..].ToString()) is { } color) colors.Push(color);
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var size) && size > 0) sizes.Push(size);
        else return 0;
        return end + 1;
    }

    static Color? ReadColor(string text) => text.Trim('"') switch
    {
        "red" => Color.Parse("#E8503A"),
        "blue" => Color.Parse("#3D8FD8"),
        "green" => Color.Parse("#2E9E7C"),
        "yellow" => Color.Parse("#F2B01E"),
        "orange" => Color.Parse("#F08A24"),
        "white" => Color.White,
        "black" => Color.Black,
        var other => Color.TryParse(other, out var color) ? color : null,
    };
}
