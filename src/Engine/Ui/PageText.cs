/*
 * Builds a string with colour tags but counts only the characters added between them, so link
 * ranges are in letters, not in positions of the string.
 */
using System.Text;

namespace Engine;

/// <summary>Gathers the words of one paragraph with its links; runs of white space count as one space.</summary>
sealed class PageText
{
    const string LinkColor = "#2F86C9", StrongColor = "#8A4A22";

    readonly StringBuilder text = new();
    int letters;
    int linkStart;
    Uri? link;
    bool wantsSpace;

    public List<(int From, int To, Uri Link)> Links { get; } = [];
    public string Bullet { get; set; } = "";
    public bool IsEmpty => letters == 0;

    public void Add(string words)
    {
        foreach (var rune in words.Normalize().EnumerateRunes())
        {
            if (rune.Value is ' ' or '\n' or '\r' or '\t')
            {
                // The space is only noted here and written before the next letter, so white space
                // at the start or end of the paragraph leaves nothing.
                wantsSpace = letters > 0;
                continue;
            }
            if (wantsSpace) Append(new(' '));
            wantsSpace = false;
            Append(rune);
        }
    }

    public void Break()
    {
        if (letters > 0) Append(new('\n'));
        wantsSpace = false;
    }

    /// <summary>
    /// A space still pending falls into the link: after "a " one letter is counted, so a link "b"
    /// gets the range 1 to 3, end excluded.
    /// </summary>
    public void BeginLink(Uri target)
    {
        (link, linkStart) = (target, letters);
        text.Append($"<color={LinkColor}>");
    }

    public void EndLink()
    {
        text.Append("</color>");
        if (link is not null) Links.Add((linkStart, letters, link));
        link = null;
    }

    public void BeginStrong() => text.Append($"<color={StrongColor}>");
    public void EndStrong() => text.Append("</color>");

    public override string ToString() => text.ToString().TrimEnd('\n');

    void Append(Rune letter)
    {
        text.Append(letter);
        letters++;
    }
}
