namespace Data;

/// <summary>
/// Expands the short notation of the asset table. A line is "FOLDER/: ITEM; ITEM" or, for folders of equal content,
/// "PARENT/NAME{id}/ for id = NUMBERS: ITEM; ITEM". An item may end in " (n = NUMBERS)" and then stands for one file a number.
/// </summary>
static class AssetNotation
{
    public static IEnumerable<string> Expand(string text) =>
        text.Split('\n', StringSplitOptions.RemoveEmptyEntries).SelectMany(ExpandLine);

    static IEnumerable<string> ExpandLine(string line)
    {
        var (head, items) = Split(line, ": ");
        var (folder, ids) = Split(head, " for id = ");
        foreach (var id in Numbers(ids))
            foreach (var item in items.Split("; "))
            {
                var (name, numbers) = Split(item, " (n = ");
                foreach (var n in Numbers(numbers.TrimEnd(')')))
                    yield return (folder + name).Replace("{id}", id).Replace("{n}", n);
            }
    }

    static (string Before, string After) Split(string text, string mark)
    {
        var at = text.IndexOf(mark, StringComparison.Ordinal);
        return at < 0 ? (text, "") : (text[..at], text[(at + mark.Length)..]);
    }

    /// <summary>"1, 03-05" is 1, 03, 04, 05; no numbers at all stand for one file without any.</summary>
    static IEnumerable<string> Numbers(string list)
    {
        foreach (var part in list.Split(", "))
        {
            var dash = part.IndexOf('-');
            if (dash < 0)
            {
                yield return part;
                continue;
            }
            var first = part[..dash];
            for (long n = long.Parse(first), last = long.Parse(part[(dash + 1)..]); n <= last; n++)
                yield return n.ToString(new string('0', first.Length));
        }
    }
}
