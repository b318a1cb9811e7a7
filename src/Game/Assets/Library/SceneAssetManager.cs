/*
 * Passes each request to another manager and keeps its own tally of what was loaded through it.
 * Queued loads are noted in waitTasks and move to counter when Wait succeeds; immediate loads go
 * to counter as soon as they arrive. Release, run by Dispose or when the node is destroyed,
 * unloads whatever counter still holds. Initialize must come before any other use. Downloads are
 * passed on without being tallied.
 */
namespace Game;

/// <summary>Loads for a scene through another manager, and gives back all that is still held when its node goes.</summary>
public sealed class SceneAssetManager : Component, IAssetManager
{
    /// <summary>
    /// Loads that have arrived and are not given back yet, by load path. Counts stay above zero; an
    /// entry goes when its last use does.
    /// </summary>
    readonly Dictionary<string, int> counter = new(StringComparer.Ordinal);
    /// <summary>
    /// Loads queued since the last Wait. They own nothing yet, so they are not given back from
    /// here.
    /// </summary>
    Dictionary<string, int> waitTasks = new(StringComparer.Ordinal);
    IAssetManager manager = null!;

    public bool IsDisposed { get; private set; }

    public void Initialize(IAssetManager manager)
    {
        ArgumentNullException.ThrowIfNull(manager);
        this.manager = manager;
    }

    public void Load<T>(string loadPath, Action<T?> onAssetLoaded) where T : class => Queue(loadPath, () => manager.Load(loadPath, onAssetLoaded));

    public Task<T?> LoadImmediatelyAsync<T>(string loadPath) where T : class => Count(loadPath, () => manager.LoadImmediatelyAsync<T>(loadPath));

    public void LoadRaw(string loadPath, bool withData, Action<RawAsset> onAssetLoaded) =>
        Queue(loadPath, () => manager.LoadRaw(loadPath, withData, onAssetLoaded));

    public Task<RawAsset> LoadRawImmediatelyAsync(string loadPath, bool withData) =>
        Count(loadPath, () => manager.LoadRawImmediatelyAsync(loadPath, withData));

    public void LoadScene(string loadPath, bool single, Action<Scene> onSceneLoaded) =>
        Queue(loadPath, () => manager.LoadScene(loadPath, single, onSceneLoaded));

    public Task<Scene> LoadSceneImmediatelyAsync(string loadPath, bool single) =>
        Count(loadPath, () => manager.LoadSceneImmediatelyAsync(loadPath, single));

    public void Download(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        manager.Download(loadPath);
    }

    public Task DownloadImmediatelyAsync(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        return manager.DownloadImmediatelyAsync(loadPath);
    }

    /// <summary>Also for what was loaded by others.</summary>
    public void Unload(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        // Lowers the own tally only if there is one, then passes the call on in either case. A
        // count of 2 becomes 1; a count of 1 removes the entry, so Release will not give it back
        // again.
        if (counter.TryGetValue(loadPath, out var held))
        {
            if (held > 1) counter[loadPath] = held - 1;
            else counter.Remove(loadPath);
        }
        manager.Unload(loadPath);
    }

    public new async Task Wait()
    {
        Throw.IfDisposed(IsDisposed);
        var waiting = waitTasks;
        // Swapped before the await, so loads queued while the other manager works count for the
        // next Wait.
        waitTasks = new(StringComparer.Ordinal);
        try
        {
            await manager.Wait();
        }
        catch
        {
            // The orders are still due, so their counts are added to those queued meanwhile: 2
            // waiting and 1 new make 3.
            foreach (var (loadPath, count) in waiting) Add(waitTasks, loadPath, count);
            throw;
        }
        // Goes through Hold because the node may have been destroyed during the await.
        foreach (var (loadPath, count) in waiting) Hold(loadPath, count);
    }

    public Task<CatalogItem[]> GetCatalogItemsAsync(int downloadStep, bool includeDownloadedFile, CancellationToken cancellationToken) =>
        manager.GetCatalogItemsAsync(downloadStep, includeDownloadedFile, cancellationToken);

    public Task<CatalogItem[]> GetAllCatalogItemsAsync(bool includeDownloadedFile, CancellationToken cancellationToken) =>
        manager.GetAllCatalogItemsAsync(includeDownloadedFile, cancellationToken);

    public Task<AssetFileInfo[]> CollectUnusableFilesAsync(CancellationToken cancellationToken) => manager.CollectUnusableFilesAsync(cancellationToken);
    public Task<AssetFileInfo[]> CollectAllAssetFilesAsync(CancellationToken cancellationToken) => manager.CollectAllAssetFilesAsync(cancellationToken);

    public Task DeleteFilesAsync(IReadOnlyList<AssetFileInfo> deleteFileInfo, CancellationToken cancellationToken) =>
        manager.DeleteFilesAsync(deleteFileInfo, cancellationToken);

    public Task DownloadCatalogItemsAsync(IReadOnlyList<CatalogItem> catalogItems) => manager.DownloadCatalogItemsAsync(catalogItems);

    public bool ExistsInCatalog(string loadPath) => manager.ExistsInCatalog(loadPath);
    public bool HasDownloaded(string loadPath) => manager.HasDownloaded(loadPath);
    public bool HasVersion() => manager.HasVersion();
    public Task UpdateVersion(string version) => manager.UpdateVersion(version);
    public bool ShouldUpdate(string version) => manager.ShouldUpdate(version);

    /// <summary>Ends the other manager too; a node that goes only gives back what it holds.</summary>
    public void Dispose()
    {
        // Must come before the other manager is disposed, because a disposed RuntimeAssetManager
        // refuses Unload.
        Release();
        manager.Dispose();
    }

    protected override void OnDestroy() => Release();

    static void Add(Dictionary<string, int> counts, string loadPath, int count) => counts[loadPath] = counts.GetValueOrDefault(loadPath) + count;

    void Queue(string loadPath, Action load)
    {
        Throw.IfDisposed(IsDisposed);
        // Runs before the count, so a load that is refused with an error leaves no trace in
        // waitTasks.
        load();
        Add(waitTasks, loadPath, 1);
    }

    async Task<T> Count<T>(string loadPath, Func<Task<T>> load)
    {
        Throw.IfDisposed(IsDisposed);
        var asset = await load();
        // Reached only if the load succeeded, so a failed one is not given back later.
        Hold(loadPath, 1);
        return asset;
    }

    /// <summary>What arrives after the release is nobody's any more.</summary>
    void Hold(string loadPath, int count)
    {
        // The release has already passed over the tally, so a late arrival is unloaded at once;
        // kept in counter, it would stay open.
        if (IsDisposed) Unload(loadPath, count);
        else Add(counter, loadPath, count);
    }

    void Release()
    {
        // Set first, so later loads are refused and those still running end in the other branch of
        // Hold. The tally is cleared below, so Dispose followed by OnDestroy gives everything back
        // just once.
        IsDisposed = true;
        foreach (var (loadPath, count) in counter) Unload(loadPath, count);
        counter.Clear();
    }

    void Unload(string loadPath, int count)
    {
        // The other manager takes back one load per call, so a path held 3 times needs 3 calls.
        for (var i = 0; i < count; i++) manager.Unload(loadPath);
    }
}
