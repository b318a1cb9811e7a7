using System.Text.Encodings.Web;
using System.Text.Json;

namespace Data;

/// <summary>The list of all files of one asset version, as the resource host serves it and the device keeps it.</summary>
public sealed class Catalog
{
    static readonly JsonSerializerOptions Json = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public string? Version { get; set; }
    public List<CatalogItem> Items { get; set; } = [];
    public long TotalSize { get; set; }

    public static Catalog FromJson(ReadOnlySpan<byte> utf8) =>
        JsonSerializer.Deserialize<Catalog>(utf8, Json) ?? throw new JsonException("The catalog is empty.");

    public byte[] ToJson() => JsonSerializer.SerializeToUtf8Bytes(this, Json);
}
