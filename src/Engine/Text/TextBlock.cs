/*
 * Turns a text into lines of placed glyphs and keeps the result by its key. Get answers from the
 * cache or calls Make, which reads the letters once and builds blocks at falling sizes until one
 * fits. The constructor measures each letter, lets Paragraph.Divide choose the line ends and has
 * AddLine stack the lines from the top, which also adds up Width and Height.
 */
using SkiaSharp;

namespace Engine;

/// <summary>What decides how a text is set; equal keys share one block.</summary>
/// <param name="Width">Null: as wide as its longest line.</param>
/// <param name="Height">Counts only for a text that may shrink.</param>
/// <param name="IsEntry">What a player types: one line, no tags, spaces at its end count.</param>
readonly record struct TextKey(
    string Text, string Font, float Size, float? MinSize, float LineSpacing, float? Width, float? Height, bool IsEntry = false);

/// <summary>A text set in lines, ready to be drawn.</summary>
sealed class TextBlock
{
    const int CacheSize = 2000;
    const float BaselineBelowMiddle = 0.365f;
    const float Tolerance = 0.01f;
    static readonly Dictionary<TextKey, TextBlock> Cache = [];

    readonly List<TextLine> lines = [];

    TextBlock(List<Letter> letters, in TextKey key, float size, float? width)
    {
        var face = Fonts.Get(key.Font);
        var set = new SetLetter[letters.Count];
        for (var i = 0; i < set.Length; i++)
        {
            var letter = letters[i];
            // Sizes from tags shrink in proportion: a letter of 40 in a text of 28 that is tried
            // at 14 becomes 20.
            var letterSize = (letter.Size ?? key.Size) * size / key.Size;
            var (own, glyph) = Fonts.Find(face, letter.Character);
            var font = Fonts.At(own, letterSize);
            set[i] = new(letter, font, glyph, letter.Character == '\n' ? 0 : WidthOf(font, glyph));
        }
        int[] characters = [.. set.Select(static letter => letter.Letter.Character)];
        float[] widths = [.. set.Select(static letter => letter.Width)];
        // The end itself counts as a start, so an empty text, or one that ends in a break, still
        // gets an empty last line.
        for (var start = 0; start <= set.Length;)
        {
            var end = Array.IndexOf(characters, '\n', start);
            if (end < 0) end = set.Length;
            var first = start;
            foreach (var length in Paragraph.Divide(characters.AsSpan(start, end - start), widths.AsSpan(start, end - start), width))
            {
                // Divide counts from the start of its paragraph, AddLine from the start of the
                // whole text, breaks included.
                AddLine(set.AsSpan(first..(start + length)), first, size, key);
                first = start + length;
            }
            start = end + 1;
        }
        LetterCount = set.Length;
    }

    public List<TextLine> Lines => lines;
    public int LetterCount { get; }
    public float Width { get; private set; }
    public float Height { get; private set; }

    public static TextBlock Get(in TextKey key)
    {
        if (Cache.TryGetValue(key, out var block)) return block;
        // A block that a Text still holds stays usable after this; only the next lookup builds
        // anew.
        if (Cache.Count >= CacheSize) Cache.Clear();
        return Cache[key] = Make(key);
    }

    /// <summary>The letter at a place from the block's top; -1 where there is none.</summary>
    public int LetterAt(float x, float y, Func<float, float> startOf)
    {
        // An edge shared by two lines belongs to the lower one. Each line is aligned by its own
        // width.
        foreach (var line in lines)
            if (y >= line.Top && y < line.Bottom) return line.LetterAt(x - startOf(line.Width));
        return -1;
    }

    /// <summary>The largest size that fits; without a height, the largest that fits on one line.</summary>
    static TextBlock Make(in TextKey key)
    {
        var letters = key.IsEntry ? [.. key.Text.EnumerateRunes().Select(static rune => new Letter(rune.Value, null, null))] : RichText.Parse(key.Text);
        if (key.MinSize is not { } smallest || key.Width is null || smallest >= key.Size) return new(letters, key, key.Size, key.Width);
        // Without a height the trials do not wrap, so their width shows whether the text fits on
        // one line.
        var wrap = key.Height is null ? null : key.Width;
        // From 28 down to 20.5 this tries 28, 27 and so on to 21; 20.5 itself is left to the last
        // return, which wraps and is taken even if it does not fit.
        for (var size = key.Size; size > smallest; size -= 1)
        {
            var block = new TextBlock(letters, key, size, wrap);
            if (block.Width <= key.Width + Tolerance && (key.Height is null || block.Height <= key.Height + Tolerance)) return block;
        }
        return new(letters, key, smallest, key.Width);
    }

    static float WidthOf(SKFont font, ushort glyph)
    {
        Span<float> width = stackalloc float[1];
        font.GetGlyphWidths([glyph], width, [], null);
        return width[0];
    }

    void AddLine(ReadOnlySpan<SetLetter> letters, int first, float size, in TextKey key)
    {
        // An empty line has no letter to measure and takes the text's current size, so it keeps
        // its height.
        float tallest = letters.IsEmpty ? size : 0, x = 0;
        foreach (var letter in letters) tallest = Math.Max(tallest, letter.Font.Size);
        var runs = new List<TextRun>();
        for (var i = 0; i < letters.Length;)
        {
            // Fonts.At returns the same object for the same face and size, so comparing references
            // is enough to join letters into a run.
            var end = i + 1;
            while (end < letters.Length && letters[end].Font == letters[i].Font && letters[end].Letter.Color == letters[i].Letter.Color) end++;
            var (glyphs, places) = (new ushort[end - i], new float[end - i]);
            for (var j = i; j < end; j++)
            {
                (glyphs[j - i], places[j - i]) = (letters[j].Glyph, x);
                x += letters[j].Width;
            }
            runs.Add(new(letters[i].Font, glyphs, places, letters[i].Letter.Color, first + i));
            i = end;
        }
        // Spaces at the end keep their glyphs but not their width, or they would push a centred or
        // right-aligned line to the left.
        for (var i = letters.Length - 1; !key.IsEntry && i >= 0 && letters[i].Letter.Character == ' '; i--) x -= letters[i].Width;
        var height = tallest * key.LineSpacing;
        // With letters of 20 and a spacing of 1.3 the line is 26 high and its baseline lies 13 +
        // 7.3 = 20.3 below its top.
        lines.Add(new(runs, x, Height, Height + height, Height + height / 2 + tallest * BaselineBelowMiddle));
        Width = Math.Max(Width, x);
        Height += height;
    }

    readonly record struct SetLetter(Letter Letter, SKFont Font, ushort Glyph, float Width);
}
