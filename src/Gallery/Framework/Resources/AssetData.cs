namespace Gallery;

/// <summary>A file that the framework can fetch and keep.</summary>
public sealed class AssetData
{
    public enum Type
    {
        Unknown,
        AssetBundleManifest,

        /// <summary>Kept by its version in the manifest.</summary>
        DefaultAssetBundle,
        CompressedAssetBundle,
        BinaryData,

        /// <summary>Is not fetched.</summary>
        ZipArchive,
    }

    public Type AssetType { get; set; }
    public string BundleName { get; set; } = "";

    /// <summary>In the cache; a plain name.</summary>
    public string FileName { get; set; } = "";

    /// <summary>MD5 in upper-case digits, of the kept file.</summary>
    public string Hash { get; set; } = "";
    public int Size { get; set; }

    /// <summary>What a bundle holds.</summary>
    public Contents[] ContentsList { get; set; } = [];
    public DownloadFile DownloadFileInfo { get; set; } = new("", "");

    /// <param name="ResourcePath">By which it is loaded.</param>
    /// <param name="AssetName">Inside the bundle.</param>
    public sealed record Contents(string ResourcePath, string AssetName);

    /// <param name="Path">Below the address of all downloads.</param>
    /// <param name="Hash">MD5 in upper-case digits, of what arrives.</param>
    public sealed record DownloadFile(string Path, string Hash);
}
