using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Engine;

/// <summary>How records stand in data files: names in any case, enumerations and colours as text.</summary>
public static class AssetJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter(), new ColorConverter() },
        // Otherwise it is missing until something has been read, and what is asked about a type before that fails.
        TypeInfoResolver = new DefaultJsonTypeInfoResolver(),
    };

    sealed class ColorConverter : JsonConverter<Color>
    {
        public override Color Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Color.Parse(reader.GetString() ?? "");

        public override void Write(Utf8JsonWriter writer, Color value, JsonSerializerOptions options) =>
            writer.WriteStringValue($"#{Digits(value.R)}{Digits(value.G)}{Digits(value.B)}{Digits(value.A)}");

        static string Digits(float share) => ((int)MathF.Round(Math.Clamp(share, 0, 1) * 255)).ToString("X2");
    }
}
