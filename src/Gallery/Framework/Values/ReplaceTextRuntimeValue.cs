using System.Text.RegularExpressions;

namespace Gallery;

/// <summary>Shows runtime values where their names stand, and follows them.</summary>
public sealed partial class ReplaceTextRuntimeValue : ReplaceText
{
    readonly Dictionary<int, string> keywords = [];

    [GeneratedRegex(@"\[%(.+?)\]")]
    private static partial Regex Keyword { get; }

    public override string Replace(string text) =>
        keywords.Aggregate(text, static (filled, keyword) => filled.Replace(keyword.Value, RuntimeValue.Get<string>(keyword.Key)));

    public void ClearRuntimeValueKey()
    {
        foreach (var id in keywords.Keys) RuntimeValue.RemoveChanged(id, Follow);
        keywords.Clear();
    }

    protected internal override void OnChangeOriginalText(string text)
    {
        ClearRuntimeValueKey();
        foreach (Match match in Keyword.Matches(text))
        {
            var id = RuntimeValueSetting.Convert(match.Groups[1].Value);
            if (id != RuntimeValue.Keys.Unknown && keywords.TryAdd(id, match.Value)) RuntimeValue.AddChanged(id, Follow);
        }
    }

    protected override void OnDestroy() => ClearRuntimeValueKey();
}
