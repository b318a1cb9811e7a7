namespace Gallery;

/// <summary>Puts values in the place of keywords like "[%name]" in the text on its node. Several share one text.</summary>
public abstract class ReplaceText : Component
{
    protected const string KEYWORD_START = "[%";
    protected const string KEYWORD_END = "]";

    ReplaceTextInternal? label;

    public static string GetKeyword(string keyword) => KEYWORD_START + keyword + KEYWORD_END;

    /// <summary>The text with its values.</summary>
    public abstract string Replace(string text);

    /// <summary>Shows the present values, in another text if one is given.</summary>
    public string Apply(string? newOriginalText = null)
    {
        if (!string.IsNullOrEmpty(newOriginalText)) label!.OriginalText = newOriginalText;
        return label!.Apply();
    }

    protected override void OnCreate() => label = ReplaceTextInternal.Create(Get<Text>()!);

    /// <summary>Another text is to be shown.</summary>
    protected internal virtual void OnChangeOriginalText(string text) { }

    /// <summary>A value has changed.</summary>
    protected void Follow() => label?.Apply();
}
