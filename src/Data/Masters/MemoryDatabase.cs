using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Data;

/// <summary>
/// All master data. It never changes: an edit makes a new database that shares the tables it leaves alone.
/// </summary>
public sealed partial class MemoryDatabase
{
    /// <summary>Equal texts become one object: most texts of the master data occur many times.</summary>
    static readonly MessagePackSerializerOptions Options = MessagePackSerializerOptions.Standard
        .WithResolver(CompositeResolver.Create(
            [new StringInterningFormatter()],
            [Wire.Resolver(MasterRecordResolver.Instance)]))
        .WithCompression(MessagePackCompression.Lz4Block)
        .WithSecurity(MessagePackSecurity.UntrustedData);

    static readonly Lazy<IReadOnlyDictionary<string, MetaTable>> Meta = new(MetaTable.ReadAll);

    readonly MasterTable[] tables;

    /// <summary>Reads a master file. A table that it lacks is empty.</summary>
    /// <exception cref="WireException">The file is damaged.</exception>
    public MemoryDatabase(ReadOnlyMemory<byte> masterData) => tables = Read(masterData);

    MemoryDatabase(MasterTable[] tables) => this.tables = tables;

    public static MemoryDatabase Empty { get; } = new(CreateTables());

    public IReadOnlyList<MasterTable> Tables => tables;

    /// <summary>The tables by name, as their records declare them.</summary>
    public static IReadOnlyDictionary<string, MetaTable> GetMetaDatabase() => Meta.Value;

    public static MasterTable? GetTable(MemoryDatabase db, string tableName) =>
        Array.Find(db.tables, table => table.Name == tableName);

    public MasterTable<TRow> GetTable<TRow>() where TRow : class => tables.OfType<MasterTable<TRow>>().Single();

    /// <summary>Finds repeated keys, rows and columns out of order, and references to nothing.</summary>
    public ValidateResult Validate()
    {
        var result = new ValidateResult();
        foreach (var table in tables) table.Validate(this, result);
        return result;
    }

    public ImmutableBuilder ToImmutableBuilder() => new(this);

    public DatabaseBuilder ToDatabaseBuilder()
    {
        var builder = new DatabaseBuilder();
        foreach (var table in tables) table.AppendTo(builder);
        return builder;
    }

    internal MemoryDatabase With<TRow>(MasterTable<TRow> table) where TRow : class =>
        new(Array.ConvertAll(tables, present => present is MasterTable<TRow> ? table : present));

    static MasterTable[] Read(ReadOnlyMemory<byte> masterData)
    {
        var (spans, body) = ReadHeader(masterData);
        var tables = CreateTables();
        for (var i = 0; i < tables.Length; i++)
        {
            if (!spans.TryGetValue(tables[i].Name, out var span)) continue;
            try
            {
                tables[i] = tables[i].Read(body.Slice(span.Offset, span.Length), Options);
            }
            catch (Exception error) when (error is not OutOfMemoryException)
            {
                throw new WireException($"The table {tables[i].Name} cannot be read", error);
            }
        }

        return tables;
    }

    static (Dictionary<string, (int Offset, int Length)> Spans, ReadOnlyMemory<byte> Body) ReadHeader(ReadOnlyMemory<byte> masterData)
    {
        try
        {
            var reader = new MessagePackReader(masterData);
            Dictionary<string, (int, int)> spans = [];
            for (var left = reader.ReadMapHeader(); left > 0; left--)
            {
                var name = reader.ReadString()!;
                if (reader.ReadArrayHeader() != 2) throw new WireException($"The span of {name} is no pair");
                spans.Add(name, (reader.ReadInt32(), reader.ReadInt32()));
            }

            return (spans, masterData[(int)reader.Consumed..]);
        }
        catch (Exception error) when (error is not OutOfMemoryException)
        {
            throw new WireException("The header of the master file cannot be read", error);
        }
    }
}
