using MessagePack;

namespace Data;

/// <summary>A table of master data, whatever its rows.</summary>
public abstract class MasterTable
{
    /// <summary>The table's name in the master file: that of its record.</summary>
    public abstract string Name { get; }

    public abstract int Count { get; }

    internal abstract void AppendTo(DatabaseBuilder builder);

    internal abstract MasterTable Read(ReadOnlyMemory<byte> blob, MessagePackSerializerOptions options);

    internal abstract void Validate(MemoryDatabase database, ValidateResult result);
}

/// <summary>The rows of a master record with the edits that do not depend on the key's type.</summary>
public abstract class MasterTable<TRow>(TRow[] sortedData) : MasterTable where TRow : class
{
    internal readonly TRow[] Rows = sortedData;

    public override string Name => typeof(TRow).Name;

    public override int Count => Rows.Length;

    public MasterRowRange<TRow> All => new(Rows, 0, Rows.Length - 1);

    public MasterRowRange<TRow> AllReverse => All.Reverse;

    /// <summary>A table of the same kind over other rows, which must stand in the key's order.</summary>
    internal abstract MasterTable<TRow> With(TRow[] rows);

    internal abstract TRow[] Sort(IEnumerable<TRow> rows);

    /// <summary>The rows with some replaced, by their key, and others added.</summary>
    internal abstract TRow[] Merge(IEnumerable<TRow> changes);

    internal override void AppendTo(DatabaseBuilder builder) => builder.Append(Rows);

    internal override MasterTable Read(ReadOnlyMemory<byte> blob, MessagePackSerializerOptions options)
    {
        var rows = MessagePackSerializer.Deserialize<TRow?[]?>(blob, options);
        if (rows is null || Array.IndexOf(rows, null) >= 0) throw new WireException("A row or the table itself is nil");
        return With(rows!);
    }
}
