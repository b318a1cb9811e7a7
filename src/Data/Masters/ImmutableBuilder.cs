namespace Data;

/// <summary>Edits a database table by table. What it has handed out stays as it is.</summary>
public sealed class ImmutableBuilder(MemoryDatabase memory)
{
    MemoryDatabase memory = memory;

    public MemoryDatabase Build() => memory;

    public ImmutableBuilder ReplaceAll<TRow>(IEnumerable<TRow> data) where TRow : class
    {
        var table = memory.GetTable<TRow>();
        return Commit(table, table.Sort(data));
    }

    public ImmutableBuilder Remove<TKey, TRow>(params IEnumerable<TKey> keys) where TRow : class
    {
        var table = (KeyOrderedTable<TKey, TRow>)memory.GetTable<TRow>();
        return Commit(table, table.Without(keys));
    }

    /// <summary>Replaces the rows whose keys are held already, and adds the others.</summary>
    public ImmutableBuilder Diff<TRow>(params IEnumerable<TRow> addOrReplaceData) where TRow : class
    {
        var table = memory.GetTable<TRow>();
        return Commit(table, table.Merge(addOrReplaceData));
    }

    ImmutableBuilder Commit<TRow>(MasterTable<TRow> table, TRow[] rows) where TRow : class
    {
        memory = memory.With(table.With(rows));
        return this;
    }
}
