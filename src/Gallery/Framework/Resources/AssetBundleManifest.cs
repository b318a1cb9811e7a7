namespace Gallery;

/// <summary>Versions and needs of all bundles, by name.</summary>
public sealed class AssetBundleManifest
{
    public Dictionary<string, Bundle> Bundles { get; set; } = [];

    /// <summary>One that the manifest does not know.</summary>
    static readonly Bundle Unknown = new("0", []);

    public Bundle this[string name] => Bundles.GetValueOrDefault(name, Unknown);

    /// <param name="Hash">Names its version.</param>
    /// <param name="Dependencies">All that it needs, theirs included.</param>
    public sealed record Bundle(string Hash, string[] Dependencies);
}
