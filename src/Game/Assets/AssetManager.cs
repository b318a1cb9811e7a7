using System.Diagnostics;

namespace Game;

/// <summary>The one way to downloaded assets; a login builds the manager anew.</summary>
public sealed class AssetManager
{
    const int MaxRetryNumber = 3;
    const int ParallelDownloadNumber = 6;

    static readonly PerLoop<AssetManager> Shared = new(() => new());
    static readonly PerLoop<AssetSettings> SharedSettings = new(() =>
        AssetSettings.FromJson(Resources.Get<TextFile>(AssetSettings.Path)!.Bytes));

    IAssetManager? iAssetManager;
    IDownloadProgressReceiver? downloadController;

    AssetManager() { }

    public static AssetManager Instance => Shared.Value;
    internal static AssetSettings Settings => SharedSettings.Value;

    public static IAssetManager GetAssetManager() => Instance.iAssetManager
        ?? throw new InvalidOperationException("Nothing can be loaded from the download before the first login.");

    /// <summary>Lets go of the manager before and makes one for this host and asset version.</summary>
    public void Initialize(Func<IDownloadProgressReceiver> createDownloadScreen, string downloadRootUrl, int assetVersion)
    {
        if (downloadController is null)
        {
            downloadController = createDownloadScreen();
            Trace(ref downloadController);
        }
        iAssetManager?.Dispose();

        iAssetManager = AssetSource.Current switch
        {
            null => CreateRuntimeAssetManager(PathDefine.RuntimeConstEncryptedCatalogFileNamePath, new RetryableDownloader(new DownloadHelper(),
                new AssetDownloader(downloadRootUrl + "/asset", Settings.CatalogFileName, downloadController, MaxRetryNumber, ParallelDownloadNumber))),
            { IsPublished: true } source => CreateFolderAssetManager(source.Folder, downloadController),
            var source => CreateLocalAssetManager(source.Folder),
        };

        if (!iAssetManager.ShouldUpdate(assetVersion.ToString())) DeleteUnusableFiles(iAssetManager).Forget();
    }

    [Conditional(UtilDebug.Flag)]
    static void Trace(ref IDownloadProgressReceiver receiver) => receiver = new DebugLogDownloadProgressReceiver(receiver);

    static RuntimeAssetManager CreateRuntimeAssetManager(string catalogPath, IDownloader downloader) =>
        new(catalogPath, PathDefine.AssetDataPath, new EncryptorResolver(Settings), AssetReferenceCounter.Instance, downloader);

    /// <summary>
    /// The folder's catalog is read anew each time, for it may have changed under the same version, and lies apart from that of the
    /// download.
    /// </summary>
    static RuntimeAssetManager CreateFolderAssetManager(string folder, IDownloadProgressReceiver receiver)
    {
        var catalogPath = PathDefine.RuntimeConstEncryptedCatalogFileNamePath + ".folder";
        Platform.Files.Delete(catalogPath);
        return CreateRuntimeAssetManager(catalogPath, new SimpleLocalRepositoryDownloader(folder, Settings.CatalogFileName, receiver));
    }

    static LocalAssetManager CreateLocalAssetManager(string contentFolder)
    {
        var targets = new AssetTargetInfo();
        return new(targets.GetAssetBundleTargets(), targets.GetRawAssetTargets(), AssetReferenceCounter.Instance, contentFolder);
    }

    /// <summary>Files of earlier versions go while the game runs; a catalog still to come may name some of them.</summary>
    static async Task DeleteUnusableFiles(IAssetManager manager)
    {
        var files = await manager.CollectUnusableFilesAsync(CancellationToken.None);
        if (files.Length > 0) await manager.DeleteFilesAsync(files, CancellationToken.None);
    }
}
