using Studio.Build;
using Studio.Drawing;
using Studio.Tables;

namespace Studio.Recipes;

/// <summary>The source tables from which pictures are made.</summary>
static class Things
{
    /// <summary>Rows that cannot be read are reported by the build; a picture takes what is there.</summary>
    public static IReadOnlyList<TableRow> Rows(string table) => Read($"things/{table}.csv");

    /// <summary>A table that is written under its own name.</summary>
    public static IReadOnlyList<TableRow> MasterRows(string table) => Read($"tables/{table}.csv");

    static IReadOnlyList<TableRow> Read(string file) => Table.Read(Sources.Content, file, new Problems()).Rows;
}
