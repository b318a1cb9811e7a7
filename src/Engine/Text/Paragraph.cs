using System.Collections.Frozen;

namespace Engine;

/// <summary>Divides a paragraph into lines: as few as it takes, and of all ways to do so the one that reads best.</summary>
static class Paragraph
{
    const float Tolerance = 0.01f;
    const int LastForeign = 0x2E7F;

    /// <summary>A last line shorter than this part of the room looks lost.</summary>
    const float LeastFilled = 0.3f;

    /// <summary>A line that leaves more room than this at its end is worse than a broken word.</summary>
    const float MostEmpty = 0.6f;

    /// <summary>What a line costs, and how much its end disturbs the reader beside the room that it leaves empty.</summary>
    const float Line = 10, Forbidden = 1000, WithinWord = 0.4f, MaybeWithinWord = 0.25f, MaybeEndOfPhrase = 0.15f, EndOfPhrase = 0.1f;

    /// <summary>Phrases often end with one of these, in the middle of hiragana too.</summary>
    const string Particles = "はがにへもてくん";

    static readonly FrozenSet<int> Marks = "、。，．！？!?：・♪".Select(static c => (int)c).ToFrozenSet();

    /// <summary>The indices after the last letter of each line. Spaces may hang over the edge.</summary>
    public static List<int> Divide(ReadOnlySpan<int> letters, ReadOnlySpan<float> widths, float? room)
    {
        if (room is not { } width || Fits(letters, widths, width)) return [letters.Length];
        var isSpaced = IsSpaced(letters);
        var best = new (float Cost, int End)[letters.Length + 1];
        for (var start = letters.Length - 1; start >= 0; start--)
        {
            best[start].Cost = float.MaxValue;
            float used = 0;
            for (var end = start + 1; end <= letters.Length; end++)
            {
                var isSpace = letters[end - 1] == ' ';
                if (!isSpace && used + widths[end - 1] > width + Tolerance && end > start + 1) break;
                var empty = 1 - Math.Min(1, (isSpace ? used : used + widths[end - 1]) / width);
                used += widths[end - 1];
                var cost = best[end].Cost + Line + (end == letters.Length
                    ? Math.Max(0, empty - 1 + LeastFilled)
                    : (empty > MostEmpty ? 2 * Line : empty * empty) + Harm(letters, end, isSpaced));
                if (cost <= best[start].Cost) best[start] = (cost, end);
            }
        }
        var ends = new List<int>();
        for (var start = 0; start < letters.Length; start = ends[^1]) ends.Add(best[start].End);
        return ends;
    }

    static bool Fits(ReadOnlySpan<int> letters, ReadOnlySpan<float> widths, float room)
    {
        float used = 0;
        for (var i = 0; i < letters.Length; i++)
        {
            used += widths[i];
            if (used > room + Tolerance && letters[i] != ' ') return false;
        }
        return true;
    }

    /// <summary>Whether Japanese words stand apart. Spaces within a foreign name say nothing about that.</summary>
    static bool IsSpaced(ReadOnlySpan<int> letters)
    {
        for (var i = 1; i < letters.Length; i++)
            if (letters[i] == ' ' && letters[i - 1] > LastForeign) return true;
        return false;
    }

    static float Harm(ReadOnlySpan<int> letters, int end, bool isSpaced)
    {
        var (before, after) = (letters[end - 1], letters[end]);
        if (!LineBreaker.CanBreak(before, after)) return Forbidden;
        if (Marks.Contains(before == ' ' && end > 1 ? letters[end - 2] : before)) return 0;
        if (before == ' ') return EndOfPhrase;
        // Where a text is written with spaces, words stay whole, even if that takes another line.
        var harm = isSpaced ? 1.5f * Line : 0;
        if (LineBreaker.Opens(after)) return harm + EndOfPhrase;
        // The polite お and ご begin words, and a single letter before a mark ends one.
        if (!IsHiragana(before) || before is 'お' or 'ご' || end + 1 < letters.Length && Marks.Contains(letters[end + 1])) return harm + WithinWord;
        if (!IsHiragana(after) || before == 'を') return harm + EndOfPhrase;
        return harm + (Particles.Contains((char)before) ? MaybeEndOfPhrase : MaybeWithinWord);
    }

    static bool IsHiragana(int character) => character is >= 0x3040 and < 0x30A0;
}
