namespace Game;

/// <summary>Everything the game can ask of its downloaded assets, by load path.</summary>
public interface IAssetManager : IDisposable
{
    /// <summary>Queues an asset for the next <see cref="Wait"/>.</summary>
    void Load<T>(string loadPath, Action<T?> onAssetLoaded) where T : class;
    /// <summary>Null when the file holds no asset of this type.</summary>
    Task<T?> LoadImmediatelyAsync<T>(string loadPath) where T : class;
    void LoadRaw(string loadPath, bool withData, Action<RawAsset> onAssetLoaded);
    Task<RawAsset> LoadRawImmediatelyAsync(string loadPath, bool withData);
    void LoadScene(string loadPath, bool single, Action<Scene> onSceneLoaded);
    Task<Scene> LoadSceneImmediatelyAsync(string loadPath, bool single);
    void Download(string loadPath);
    Task DownloadImmediatelyAsync(string loadPath);
    /// <summary>Gives back the references of one earlier load.</summary>
    void Unload(string loadPath);
    /// <summary>Serves everything queued as one batch.</summary>
    Task Wait();

    Task<CatalogItem[]> GetCatalogItemsAsync(int downloadStep, bool includeDownloadedFile, CancellationToken cancellationToken);
    Task<CatalogItem[]> GetAllCatalogItemsAsync(bool includeDownloadedFile, CancellationToken cancellationToken);
    Task<AssetFileInfo[]> CollectUnusableFilesAsync(CancellationToken cancellationToken);
    Task<AssetFileInfo[]> CollectAllAssetFilesAsync(CancellationToken cancellationToken);
    Task DeleteFilesAsync(IReadOnlyList<AssetFileInfo> deleteFileInfo, CancellationToken cancellationToken);
    Task DownloadCatalogItemsAsync(IReadOnlyList<CatalogItem> catalogItems);

    bool ExistsInCatalog(string loadPath);
    bool HasDownloaded(string loadPath);
    bool HasVersion();
    Task UpdateVersion(string version);
    bool ShouldUpdate(string version);
}
