using System.Text.Json;

namespace Data;

/// <summary>What the producer of the asset files and the game must agree on: <c>settings/assets.json</c>.</summary>
/// <param name="CatalogFileName">The catalog's name on the host and on the device.</param>
/// <param name="XorKey">24 bytes as hexadecimal digits.</param>
/// <param name="AesKey">16 ASCII characters.</param>
/// <param name="AesVector">16 ASCII characters.</param>
public sealed record AssetSettings(string CatalogFileName, string XorKey, string AesKey, string AesVector)
{
    /// <summary>The settings' place below the built-in resources.</summary>
    public const string Path = "settings/assets.json";

    public static AssetSettings FromJson(ReadOnlySpan<byte> utf8) =>
        JsonSerializer.Deserialize<AssetSettings>(utf8) ?? throw new JsonException($"{Path} is empty.");
}
