using System.Reflection;
using Studio.Build;

namespace Studio.Tables;

/// <summary>The tables that are written as they are, <c>tables/NameMaster.csv</c>, with the wire keys as headings.</summary>
static class PlainTables
{
    static readonly MethodInfo ReadMethod = typeof(PlainTables).GetMethod(nameof(Read), BindingFlags.NonPublic | BindingFlags.Static)!;

    public static void AddTo(MasterRows rows, Workspace workspace)
    {
        var known = MemoryDatabase.GetMetaDatabase();
        foreach (var file in workspace.Files("tables", "*.csv"))
        {
            if (known.TryGetValue(Path.GetFileNameWithoutExtension(file), out var table))
                ReadMethod.MakeGenericMethod(table.RecordType).Invoke(null, [rows, workspace, file, table]);
            else
                workspace.Problems.Add(new(file), "there is no such master table");
        }
    }

    static void Read<TRow>(MasterRows rows, Workspace workspace, string file, MetaTable meta) where TRow : class
    {
        var table = workspace.Table(file);
        foreach (var heading in table.Columns)
            if (meta.Columns.All(column => column.WireKey != heading))
                workspace.Problems.Add(new(file), $"{meta.Name} has no column {heading}");
        foreach (var line in table.Rows)
        {
            var row = Activator.CreateInstance<TRow>();
            foreach (var column in meta.Columns) column.Property.SetValue(row, Value(line, column));
            rows.Add(line.Origin, row);
        }
    }

    static object? Value(TableRow line, MetaColumn column) => column.Property.PropertyType switch
    {
        var type when type == typeof(int) => line.Int(column.WireKey),
        var type when type == typeof(long) => line.Long(column.WireKey),
        _ => line.Has(column.WireKey) ? line[column.WireKey] : null,
    };
}
