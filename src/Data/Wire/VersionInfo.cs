using MessagePack;

namespace Data;

/// <summary>The versions a client runs with.</summary>
[MessagePackObject]
public sealed record VersionInfo
{
    [Key("app_version")] public string? AppVersion { get; set; }
    [Key("asset_version")] public int AssetVersion { get; set; }
}
