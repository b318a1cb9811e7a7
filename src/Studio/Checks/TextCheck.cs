using System.Globalization;
using Studio.Drawing;

namespace Studio.Checks;

/// <summary>Texts that the fonts can show and that fit their places, dates and colours that can be read.</summary>
sealed class TextCheck : ICheck
{
    const string DateForm = "yyyy-MM-dd HH:mm:ss";

    /// <summary>The most characters that a name may have where it is shown in one line.</summary>
    const int LongestName = 20;

    public void Run(CheckContext context)
    {
        foreach (var table in context.Master.Tables)
            foreach (var column in MemoryDatabase.GetMetaDatabase()[table.Name].Columns.Where(column => column.Property.PropertyType == typeof(string)))
                foreach (var row in context.Rows.Rows(column.Property.DeclaringType!))
                    if (column.Property.GetValue(row) is string text && Fault(column.Name, text) is { } fault)
                        context.Report(row, $"{column.Name}: {fault}");
    }

    static string? Fault(string column, string text)
    {
        if (column.EndsWith("At", StringComparison.Ordinal) || column is "StartDate" or "EndDate")
            return text == "" || DateTime.TryParseExact(text, DateForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out _) ? null : $"\"{text}\" is no date";
        if (column is "MainColor" or "Download" or "Story") return Color.TryParse($"#{text}", out _) ? null : $"\"{text}\" is no colour";
        if (column == "Name" && new StringInfo(text).LengthInTextElements > LongestName) return $"\"{text}\" is longer than {LongestName} characters";
        var missing = string.Concat(text.EnumerateRunes().Where(letter => letter.Value >= ' ' && !Fonts.Has(letter)).Distinct());
        return missing == "" ? null : $"the fonts have no {missing}";
    }
}
