using System.Globalization;
using nietras.SeparatedValues;
using Studio.Build;

namespace Studio.Tables;

/// <summary>A source table: CSV with a heading.</summary>
public sealed class Table(IReadOnlyList<string> columns, IReadOnlyList<TableRow> rows)
{
    public IReadOnlyList<string> Columns => columns;
    public IReadOnlyList<TableRow> Rows => rows;

    /// <param name="folder">The folder of the sources.</param>
    /// <param name="file">The table's path in it, "things/foods.csv".</param>
    public static Table Read(string folder, string file, Problems problems)
    {
        using var reader = Sep.New(',').Reader(options => options with { Unescape = true, DisableColCountCheck = true, Trim = SepTrim.Outer })
            .FromFile(Path.Combine(folder, file));
        string[] columns = [.. reader.Header.ColNames];
        var rows = new List<TableRow>();
        foreach (var row in reader)
        {
            var origin = new Origin(file, row.LineNumberFrom);
            if (row.ColCount != columns.Length)
                problems.Add(origin, $"{row.ColCount} values under {columns.Length} headings");
            var cells = new Dictionary<string, string>(columns.Length);
            for (var i = 0; i < columns.Length; i++) cells[columns[i]] = i < row.ColCount ? row[i].ToString() : "";
            rows.Add(new(origin, cells, problems));
        }
        return new(columns, rows);
    }
}

/// <summary>One line of a table, read by the names of its columns.</summary>
public sealed class TableRow(Origin origin, IReadOnlyDictionary<string, string> cells, Problems problems)
{
    public Origin Origin => origin;

    /// <summary>The text of a column; empty when the table has no such column.</summary>
    public string this[string column] => cells.GetValueOrDefault(column, "");

    public bool Has(string column) => this[column] != "";

    /// <summary>A whole number; an empty cell is 0, an unreadable one a problem.</summary>
    public long Long(string column)
    {
        var text = this[column];
        if (text == "") return 0;
        if (long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)) return value;
        problems.Add(origin, $"{column}: \"{text}\" is no whole number");
        return 0;
    }

    public int Int(string column)
    {
        var value = Long(column);
        if (value is >= int.MinValue and <= int.MaxValue) return (int)value;
        problems.Add(origin, $"{column}: {value} is too large");
        return 0;
    }
}
