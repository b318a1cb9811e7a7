using System.Collections.Frozen;

namespace Engine;

/// <summary>Says where a Japanese text may go on in a new line.</summary>
static class LineBreaker
{
    static readonly FrozenSet<int> NeverFirst =
        "、。，．,.・：；:;？！?!゛゜ヽヾゝゞ々ー〜～）］｝〕〉》」』】)]}〙〗’”»…‥％%‐ぁぃぅぇぉっゃゅょゎゕゖァィゥェォッャュョヮヵヶㇰㇱㇲㇳㇴㇵㇶㇷㇸㇹㇺㇻㇼㇽㇾㇿ"
            .Select(static c => (int)c).ToFrozenSet();
    static readonly FrozenSet<int> NeverLast = "（［｛〔〈《「『【([{〘〖‘“«￥¥＄$".Select(static c => (int)c).ToFrozenSet();
    static readonly FrozenSet<int> Inseparable = "…‥―—".Select(static c => (int)c).ToFrozenSet();

    /// <summary>Whether a line may end after one character and the next begin with the other.</summary>
    public static bool CanBreak(int before, int after)
    {
        if (after is ' ' or 0xA0 || before == 0xA0) return false;
        if (before == ' ') return !NeverFirst.Contains(after);
        if (NeverFirst.Contains(after) || NeverLast.Contains(before)) return false;
        if (before == after && Inseparable.Contains(before)) return false;
        return !(IsOfWord(before) && IsOfWord(after));
    }

    /// <summary>Whether a bracket or quotation begins.</summary>
    public static bool Opens(int character) => NeverLast.Contains(character);

    /// <summary>Latin letters, digits and the marks between them.</summary>
    static bool IsOfWord(int character) => character < 0x2000;
}
