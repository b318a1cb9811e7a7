/*
 * Turns the key columns of one record into the source text of its table class. The small
 * properties prepare the names and key expressions, and WriteClass puts them into the template.
 * The generator also reads Name, Record and Class for the sources that list all tables, so a
 * change to them reaches those too.
 */
using System.Linq;

namespace Data.Generator;

/// <summary>A table with the look-ups on its key.</summary>
sealed class Table(KeyColumn first, KeyColumn[] columns)
{
    public string Name => first.RecordName;

    /// <summary>
    /// The global:: prefix makes the name resolve from the root, whatever namespaces surround the
    /// generated code.
    /// </summary>
    public string Record => "global::" + first.FullRecord;

    public string Class => $"global::Data.{Name}Table";

    /// <summary>
    /// True for two or more columns; the key is then a tuple instead of a bare value.
    /// </summary>
    bool IsPair => columns.Length > 1;

    /// <summary>
    /// Columns CountryId and Level, both int, give "(int CountryId, int Level)"; a single int
    /// column gives "int".
    /// </summary>
    string KeyType => IsPair ? $"({string.Join(", ", columns.Select(column => $"{column.Type} {column.Name}"))})" : first.Type;

    string KeyName => IsPair ? $"({string.Join(", ", columns.Select(column => column.Name))})" : first.Name;

    /// <summary>
    /// The single form ends in "!" because the property may be nullable while the key type is not.
    /// </summary>
    string KeyValue => IsPair ? $"({string.Join(", ", columns.Select(column => $"row.{column.Name}"))})" : $"row.{first.Name}!";

    /// <summary>
    /// CountryId and Level give "CountryIdAndLevel", hence FindByCountryIdAndLevel.
    /// </summary>
    string LookUp => string.Join("And", columns.Select(column => column.Name));

    /// <summary>
    /// With two dollar signs only double braces are holes, so single braces come out as written. A
    /// key of one string column also gets an ordinal Compare, which makes its order independent of
    /// culture.
    /// </summary>
    public string WriteClass() => $$"""
        #nullable enable
        using System.Diagnostics.CodeAnalysis;

        namespace Data;

        /// <summary>All rows of <see cref="{{Record}}"/>.</summary>
        public sealed partial class {{Name}}Table({{Record}}[] sortedData)
            : KeyOrderedTable<{{KeyType}}, {{Record}}>(sortedData)
        {
            protected override string KeyName => "{{KeyName}}";

            /// <exception cref="global::System.Collections.Generic.KeyNotFoundException">No row has the key.</exception>
            public {{Record}} FindBy{{LookUp}}({{KeyType}} key) => Find(key);

            public bool TryFindBy{{LookUp}}({{KeyType}} key, [NotNullWhen(true)] out {{Record}}? result) => TryFind(key, out result);

            public {{Record}}? FindClosestBy{{LookUp}}({{KeyType}} key, bool selectLower = true) => FindClosest(key, selectLower);

            public MasterRowRange<{{Record}}> FindRangeBy{{LookUp}}({{KeyType}} min, {{KeyType}} max, bool ascendant = true) =>
                FindRange(min, max, ascendant);

            protected override {{KeyType}} KeyOf({{Record}} row) => {{KeyValue}};
        {{(first.Type == "string" ? "\n    protected override int Compare(string left, string right) => string.CompareOrdinal(left, right);\n" : "")}}
            internal override MasterTable<{{Record}}> With({{Record}}[] rows) => new {{Name}}Table(rows);
        }
        """;
}
