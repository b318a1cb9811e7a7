using System.Text.Json.Serialization;

namespace Gallery;

/// <summary>The servers that can be asked.</summary>
public sealed class ServerSettings
{
    public Item Release { get; set; } = new("", "");

    /// <summary>Never stored with the settings: whoever has such servers fills them in.</summary>
    [JsonIgnore]
    public List<Item> DebugItems { get; set; } = [];

    public sealed record Item(string Label, string ServerUrl);
}
