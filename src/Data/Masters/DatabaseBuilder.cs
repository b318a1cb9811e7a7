using System.Buffers;
using MessagePack;

namespace Data;

/// <summary>
/// Writes a master file: a map from each table's name to the place of its rows, then the rows, compressed
/// where that pays.
/// </summary>
public sealed class DatabaseBuilder
{
    static readonly MessagePackSerializerOptions Options = MessagePackSerializerOptions.Standard
        .WithResolver(Wire.Resolver(MasterRecordResolver.Instance))
        .WithCompression(MessagePackCompression.Lz4Block);

    readonly ArrayBufferWriter<byte> body = new();
    readonly List<(string Name, int Offset, int Length)> spans = [];

    /// <summary>Adds the rows of a table, in any order. Without rows to take from, the file does not mention the table.</summary>
    public DatabaseBuilder Append<TRow>(IEnumerable<TRow>? rows) where TRow : class
    {
        var table = MemoryDatabase.Empty.GetTable<TRow>();
        if (spans.Exists(span => span.Name == table.Name))
            throw new InvalidOperationException($"{table.Name} is appended already ({typeof(TRow).FullName})");
        if (rows is null) return this;

        var offset = body.WrittenCount;
        MessagePackSerializer.Serialize(body, table.Sort(rows), Options);
        spans.Add((table.Name, offset, body.WrittenCount - offset));
        return this;
    }

    public byte[] Build()
    {
        var file = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(file);
        writer.WriteMapHeader(spans.Count);
        foreach (var (name, offset, length) in spans)
        {
            writer.Write(name);
            writer.WriteArrayHeader(2);
            writer.WriteInt32(offset);
            writer.WriteInt32(length);
        }

        writer.WriteRaw(body.WrittenSpan);
        writer.Flush();
        return file.WrittenSpan.ToArray();
    }

    public void WriteToStream(Stream stream) => stream.Write(Build());
}
