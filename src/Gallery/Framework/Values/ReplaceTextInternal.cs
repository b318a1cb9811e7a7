namespace Gallery;

/// <summary>Keeps a text as it was written, for all who replace something in it.</summary>
public sealed class ReplaceTextInternal : Component
{
    Text label = null!;

    public string OriginalText
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            foreach (var replacer in Replacers) replacer.OnChangeOriginalText(value);
        }
    } = "";

    IEnumerable<ReplaceText> Replacers => Node.Components.OfType<ReplaceText>();

    /// <summary>The one of a text, with all values in place.</summary>
    public static ReplaceTextInternal Create(Text label)
    {
        if (label.Get<ReplaceTextInternal>() is not { } holder)
        {
            holder = label.Node.Add<ReplaceTextInternal>();
            (holder.label, holder.OriginalText) = (label, label.Value);
        }
        holder.Apply();
        return holder;
    }

    public string Apply() => label.Value = ConvertReplaceLabels(OriginalText);

    /// <summary>Shows the text as it was written.</summary>
    public string Reset(string? newOriginalText = null)
    {
        OriginalText = newOriginalText ?? OriginalText;
        return label.Value = OriginalText;
    }

    public string ConvertReplaceLabels(string text) => Replacers.Aggregate(text, static (filled, replacer) => replacer.Replace(filled));
}
