using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using MessagePack;

namespace Data;

/// <summary>Turns records into the JSON text of a request body, and back.</summary>
public static class JsonConverter
{
    static readonly JsonWriterOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public static string ToJson(object record)
    {
        var buffer = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(buffer, Readable))
        {
            var reader = new MessagePackReader(Wire.WriteAny(record));
            WriteValue(ref reader, json);
        }

        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    /// <exception cref="WireException">The text is not a JSON object that fits the record.</exception>
    public static T FromJson<T>(string json) where T : class => FromJson<T>(Encoding.UTF8.GetBytes(json));

    /// <exception cref="WireException">The text is not a JSON object that fits the record.</exception>
    public static T FromJson<T>(ReadOnlySpan<byte> utf8) where T : class => Wire.Read<T>(ToMessagePack(utf8))!;

    static byte[] ToMessagePack(ReadOnlySpan<byte> utf8)
    {
        var buffer = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(buffer);
        try
        {
            var json = new Utf8JsonReader(utf8);
            if (!json.Read() || json.TokenType != JsonTokenType.StartObject) throw new JsonException("Not an object");
            WriteObject(ref json, ref writer);
            if (json.Read()) throw new JsonException("Text after the object");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or FormatException)
        {
            throw new WireException("Not a readable JSON object", error);
        }

        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    static void WriteValue(ref MessagePackReader reader, Utf8JsonWriter json)
    {
        switch (reader.NextMessagePackType)
        {
            case MessagePackType.Map:
                json.WriteStartObject();
                for (var left = reader.ReadMapHeader(); left > 0; left--)
                {
                    json.WritePropertyName(reader.ReadString()!);
                    WriteValue(ref reader, json);
                }

                json.WriteEndObject();
                break;
            case MessagePackType.Array:
                json.WriteStartArray();
                for (var left = reader.ReadArrayHeader(); left > 0; left--) WriteValue(ref reader, json);
                json.WriteEndArray();
                break;
            case MessagePackType.String:
                json.WriteStringValue(reader.ReadString());
                break;
            case MessagePackType.Integer:
                json.WriteNumberValue(reader.ReadInt64());
                break;
            case MessagePackType.Boolean:
                json.WriteBooleanValue(reader.ReadBoolean());
                break;
            default:
                reader.ReadNil();
                json.WriteNullValue();
                break;
        }
    }

    static void WriteObject(ref Utf8JsonReader json, ref MessagePackWriter writer)
    {
        writer.WriteMapHeader(CountUntil(JsonTokenType.EndObject, json));
        while (json.Read() && json.TokenType != JsonTokenType.EndObject)
        {
            writer.Write(json.GetString());
            json.Read();
            WriteToken(ref json, ref writer);
        }
    }

    static void WriteArray(ref Utf8JsonReader json, ref MessagePackWriter writer)
    {
        writer.WriteArrayHeader(CountUntil(JsonTokenType.EndArray, json));
        while (json.Read() && json.TokenType != JsonTokenType.EndArray) WriteToken(ref json, ref writer);
    }

    /// <summary>Looks ahead, because a header tells the count and JSON does not.</summary>
    static int CountUntil(JsonTokenType end, Utf8JsonReader ahead)
    {
        var count = 0;
        for (; ahead.Read() && ahead.TokenType != end; count++) ahead.Skip();
        return count;
    }

    static void WriteToken(ref Utf8JsonReader json, ref MessagePackWriter writer)
    {
        switch (json.TokenType)
        {
            case JsonTokenType.StartObject:
                WriteObject(ref json, ref writer);
                break;
            case JsonTokenType.StartArray:
                WriteArray(ref json, ref writer);
                break;
            case JsonTokenType.String:
                writer.Write(json.GetString());
                break;
            case JsonTokenType.Number:
                writer.Write(json.GetInt64());
                break;
            case JsonTokenType.True or JsonTokenType.False:
                writer.Write(json.GetBoolean());
                break;
            default:
                writer.WriteNil();
                break;
        }
    }
}
