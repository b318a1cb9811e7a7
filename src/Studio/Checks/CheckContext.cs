using System.Collections.Concurrent;
using Studio.Build;
using Studio.Tables;

namespace Studio.Checks;

/// <summary>What a check looks at, and where it reports.</summary>
public sealed class CheckContext(Workspace workspace)
{
    readonly ConcurrentDictionary<Type, object> distinct = [];

    public Workspace Workspace => workspace;
    public MasterRows Rows => workspace.Master;
    public MemoryDatabase Master { get; } = workspace.Master.Build();

    /// <summary>The rows of a table. Of rows with the same key, which is a fault of its own, only the first counts.</summary>
    public IReadOnlyList<TRow> All<TRow>() where TRow : class => (IReadOnlyList<TRow>)distinct.GetOrAdd(typeof(TRow), _ =>
    {
        var keys = MemoryDatabase.GetMetaDatabase()[typeof(TRow).Name].Columns.Where(column => column.IsKey).ToList();
        return Rows.Get<TRow>().DistinctBy(row => string.Join(' ', keys.Select(key => key.Property.GetValue(row)))).ToList();
    });

    public void Report(object row, string reason) => workspace.Problems.Add(Rows.OriginOf(row), reason);

    /// <summary>Reports every row for which the rule does not hold.</summary>
    public void Demand<TRow>(Func<TRow, bool> rule, Func<TRow, string> reason) where TRow : class
    {
        foreach (var row in All<TRow>())
            if (!rule(row)) Report(row, reason(row));
    }
}
