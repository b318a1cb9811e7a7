using Studio.Build;
using Studio.Drawing;
using Studio.Tables;

namespace Studio.Recipes;

/// <summary>The source tables from which pictures are made.</summary>
static class Things
{
    /// <summary>Rows that cannot be read are reported by the build; a picture takes what is there.</summary>
    public static IReadOnlyList<TableRow> Rows(string table) => Table.Read(Sources.Content, $"things/{table}.csv", new Problems()).Rows;
}
