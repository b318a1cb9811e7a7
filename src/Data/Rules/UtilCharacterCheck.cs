using System.Text;
using System.Text.RegularExpressions;

namespace Data;

/// <summary>Which characters the text fields accept.</summary>
public static partial class UtilCharacterCheck
{
    public const int NAME_LIMIT_COUNT = 10;

    /// <summary>Whether a text can be a player's name: 1 to 10 characters, neither Latin letters nor emoji.</summary>
    public static bool IsName(string? name) =>
        name is { Length: >= 1 and <= NAME_LIMIT_COUNT } && name.All(character => ValidateNameInputField(name, 0, character) != 0);

    /// <summary>Gives a typed character back, or NUL to refuse it.</summary>
    public static char ValidateNameInputField(string text, int index, char added) =>
        RemoveEnglish(added.ToString()).Length == 0 ? '\0' : ValidateIdInputField(text, index, added);

    public static char ValidateIdInputField(string text, int index, char added) =>
        char.IsSurrogate(added) || Refused.IsMatch(added.ToString()) ? '\0' : added;

    /// <summary>Writes an id as it is spelled: in narrow capitals, also with a Japanese input method.</summary>
    public static char AcceptId(string text, int index, char added) => char.ToUpperInvariant(AcceptPassword(text, index, added));

    /// <summary>Writes a password in narrow letters.</summary>
    public static char AcceptPassword(string text, int index, char added)
    {
        var accepted = ValidateIdInputField(text, index, added);
        return accepted.ToString().Normalize(NormalizationForm.FormKC) is [var narrow] ? narrow : accepted;
    }

    public static string RemoveEnglish(string str) => English.Replace(str, "");

    public static string OnEndEditCheck(string text, int count) => text.Length > count ? text[..count] : text;

    [GeneratedRegex(@"[^\p{IsCJKUnifiedIdeographs}\p{IsHiragana}\p{IsKatakana}々!-~〜-！0-9０-９a-zA-Zａ-ｚＡ-Ｚ\p{P}]")]
    static partial Regex Refused { get; }

    [GeneratedRegex("[a-zA-Zａ-ｚＡ-Ｚ]")]
    static partial Regex English { get; }
}
