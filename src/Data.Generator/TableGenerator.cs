/*
 * Collects the properties marked with the master key attribute, groups them by record and writes
 * the sources from the groups. Initialize sets up the pipeline; Write runs on the whole collection
 * and hands one sorted array of tables to the three list writers. That shared array matters, since
 * the database finds a table by its position in it. With no marked property the three list sources
 * are still written, with empty lists.
 */
using System;
using System.Collections.Immutable;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Data.Generator;

/// <summary>
/// Writes, for each master record, the table class with the look-ups on its key, and the list of all tables.
/// </summary>
[Generator]
public sealed class TableGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Only strings leave this step, not symbols, so that KeyColumn's value equality can tell
        // the pipeline that a key is unchanged. Taking off the nullable annotation turns a
        // "string?" property into a "string" key.
        var keys = context.SyntaxProvider.ForAttributeWithMetadataName(
            "Data.MasterKeyAttribute",
            (node, _) => node is PropertyDeclarationSyntax,
            (key, _) => new KeyColumn(
                key.TargetSymbol.ContainingType.Name,
                key.TargetSymbol.ContainingType.ToDisplayString(),
                key.TargetSymbol.Name,
                ((IPropertySymbol)key.TargetSymbol).Type.WithNullableAnnotation(NullableAnnotation.NotAnnotated).ToDisplayString()));

        // Collect joins the keys into one array, because the list sources need all tables at once.
        context.RegisterSourceOutput(keys.Collect(), Write);
    }

    static void Write(SourceProductionContext context, ImmutableArray<KeyColumn> keys)
    {
        // Grouping keeps the order in which the columns arrive, and that order becomes the order
        // of the tuple's parts. The ordinal sort makes the output independent of the order in
        // which records are found.
        var tables = keys
            .GroupBy(key => key.FullRecord)
            .Select(columns => new Table(columns.First(), columns.ToArray()))
            .OrderBy(table => table.Name, StringComparer.Ordinal)
            .ToArray();

        foreach (var table in tables) context.AddSource(table.Name + "Table.g.cs", table.WriteClass());
        context.AddSource("MemoryDatabase.g.cs", WriteDatabase(tables));
        context.AddSource("DatabaseManager.g.cs", WriteManager(tables));
        context.AddSource("MasterRecordResolver.g.cs", WriteResolver(tables));
    }

    /// <summary>
    /// Both lists must run over the same array in the same order: the second table is created at
    /// position 1 and its property casts tables[1].
    /// </summary>
    static string WriteDatabase(Table[] tables) => $$"""
        #nullable enable
        namespace Data;

        partial class MemoryDatabase
        {
            static MasterTable[] CreateTables() =>
            [
        {{Lines(tables, (table, _) => $"        new {table.Class}([]),")}}
            ];

        {{Lines(tables, (table, index) => $"    public {table.Class} {table.Name}Table => ({table.Class})tables[{index}];")}}
        }
        """;

    /// <summary>
    /// The properties read Current at each call, so they follow it when it changes.
    /// </summary>
    static string WriteManager(Table[] tables) => $$"""
        #nullable enable
        namespace Data;

        partial class DatabaseManager
        {
        {{Lines(tables, (table, _) => $"    public {table.Class} {table.Name}Table => Current.{table.Name}Table;")}}
        }
        """;

    /// <summary>
    /// The formatters are chosen by exact array type; null means that the type is no table's row
    /// array.
    /// </summary>
    static string WriteResolver(Table[] tables) => $$"""
        #nullable enable
        using MessagePack.Formatters;

        namespace Data;

        partial class MasterRecordResolver
        {
            static object? CreateFormatter(global::System.Type type)
            {
        {{Lines(tables, (table, _) => $"        if (type == typeof({table.Record}[])) return new ArrayFormatter<{table.Record}>();")}}
                return null;
            }
        }
        """;

    /// <summary>
    /// Inserted text is not indented again by the raw string, so each line brings its own leading
    /// spaces.
    /// </summary>
    static string Lines(Table[] tables, Func<Table, int, string> line)
    {
        var text = new StringBuilder();
        for (var i = 0; i < tables.Length; i++)
        {
            // Breaks go only between lines, as the template supplies the last one: three tables
            // give two breaks.
            if (i > 0) text.Append('\n');
            text.Append(line(tables[i], i));
        }

        return text.ToString();
    }
}
