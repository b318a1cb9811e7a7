using System.Text;

namespace Server.Play;

/// <summary>Words that no name may contain, whatever the width of the letters or the kind of kana.</summary>
public sealed class WordList(IEnumerable<string> words)
{
    readonly string[] words = [.. words.Select(Fold).Where(word => word != "")];

    public bool IsIn(string text)
    {
        var folded = Fold(text);
        return Array.Exists(words, word => folded.Contains(word, StringComparison.Ordinal));
    }

    /// <summary>Full-width letters become plain ones, katakana becomes hiragana.</summary>
    static string Fold(string text) => string.Concat(
        text.Normalize(NormalizationForm.FormKC).ToLowerInvariant()
            .Select(letter => letter is >= 'ァ' and <= 'ヶ' ? (char)(letter - 'ァ' + 'ぁ') : letter));
}
