using Studio.Build;

namespace Studio.Tables;

/// <summary>The rows of all master tables, each with the place in the sources from which it comes.</summary>
public sealed class MasterRows
{
    readonly Dictionary<Type, (System.Collections.IList Rows, Action<ImmutableBuilder> Commit)> tables = [];
    readonly Dictionary<object, Origin> origins = new(ReferenceEqualityComparer.Instance);

    public void Add<TRow>(Origin origin, TRow row) where TRow : class
    {
        ((List<TRow>)Table<TRow>()).Add(row);
        origins[row] = origin;
    }

    /// <summary>Puts a completed row in the place of each; it keeps its origin.</summary>
    public void Complete<TRow>(Func<TRow, TRow> complete) where TRow : class
    {
        var rows = (List<TRow>)Table<TRow>();
        for (var i = 0; i < rows.Count; i++)
        {
            var row = complete(rows[i]);
            origins[row] = origins[rows[i]];
            rows[i] = row;
        }
    }

    public IReadOnlyList<TRow> Get<TRow>() where TRow : class => (List<TRow>)Table<TRow>();

    /// <summary>The rows of a record type that is known only when the program runs.</summary>
    public System.Collections.IEnumerable Rows(Type record) => tables.TryGetValue(record, out var table) ? table.Rows : Array.Empty<object>();

    public Origin OriginOf(object row) => origins[row];

    /// <summary>The database that the game will read.</summary>
    public MemoryDatabase Build()
    {
        var builder = new ImmutableBuilder(MemoryDatabase.Empty);
        foreach (var (_, commit) in tables.Values) commit(builder);
        return builder.Build();
    }

    System.Collections.IList Table<TRow>() where TRow : class
    {
        if (tables.TryGetValue(typeof(TRow), out var table)) return table.Rows;
        var rows = new List<TRow>();
        tables[typeof(TRow)] = (rows, builder => builder.ReplaceAll(rows));
        return rows;
    }
}
