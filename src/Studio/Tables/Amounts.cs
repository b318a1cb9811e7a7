using System.Globalization;

namespace Studio.Tables;

/// <summary>Things with their counts as the sources write them: "ごはん*2 おしお"; what stands without a number counts once.</summary>
static class Amounts
{
    public static IEnumerable<(string Name, int Count)> Read(string text, string separator) =>
        from part in text.Split(separator, StringSplitOptions.RemoveEmptyEntries)
        let star = part.LastIndexOf('*')
        select star > 0 && int.TryParse(part[(star + 1)..], NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? (part[..star], count) : (part, 1);
}
