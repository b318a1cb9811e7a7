namespace Game;

/// <summary>Where downloaded files lie.</summary>
public static class PathDefine
{
    public static string AssetDownloadRootPath => Platform.Files.DataFolder;
    public static string AssetDataPath => AssetDownloadRootPath + "/asset";

    /// <summary>The device's copy of the download catalog.</summary>
    public static string RuntimeConstEncryptedCatalogFileNamePath => AssetDownloadRootPath + "/" + AssetManager.Settings.CatalogFileName;
}
