/*
 * Serves assets from a local folder behind the same interface as downloaded ones. The immediate
 * loads find the target by load path, raise its count and read the file; the queued loads wrap
 * these same methods in closures that stay in loaders until Wait runs them. Opened bundle files
 * are kept in files until Dispose, while Unload only lowers the count. The download and version
 * members transfer nothing and give fixed answers, some after a random delay.
 */
using System.Collections.Concurrent;

namespace Game;

/// <summary>
/// Takes every asset out of the plain tree that Studio has built: nothing is downloaded, enciphered or checked. Some answers take
/// their time, as they do on a network.
/// </summary>
/// <param name="contentFolder">Holds the tree and the raw files.</param>
public sealed class LocalAssetManager(
    IEnumerable<AssetTarget> assetBundleTargets, IEnumerable<AssetTarget> rawAssetTargets, AssetReferenceCounter counter, string contentFolder) : IAssetManager
{
    const string AssetBundlePrefix = "a", RawAssetPrefix = "r";

    /// <summary>
    /// The initializer reads the constructor parameter, while the methods see this dictionary under
    /// the same name. A load path that occurs twice makes ToDictionary throw.
    /// </summary>
    readonly Dictionary<string, AssetTarget> assetBundleTargets = assetBundleTargets.ToDictionary(target => target.LoadPath, StringComparer.Ordinal);
    readonly Dictionary<string, AssetTarget> rawAssetTargets = rawAssetTargets.ToDictionary(target => target.LoadPath, StringComparer.Ordinal);
    readonly Lazy<Dictionary<string, SpriteShape>> shapes = new(() => SpriteList.Read(Path.Combine(contentFolder, "Assets", SpriteList.FileName)));
    readonly ConcurrentDictionary<string, Lazy<AssetFile>> files = new(StringComparer.Ordinal);
    List<Func<Task>> loaders = [];

    public bool IsDisposed { get; private set; }

    public void Load<T>(string loadPath, Action<T?> onAssetLoaded) where T : class =>
        Queue(async () => onAssetLoaded(await LoadImmediatelyAsync<T>(loadPath)));

    public void LoadRaw(string loadPath, bool withData, Action<RawAsset> onAssetLoaded) =>
        Queue(async () => onAssetLoaded(await LoadRawImmediatelyAsync(loadPath, withData)));

    public void LoadScene(string loadPath, bool single, Action<Scene> onSceneLoaded) =>
        Queue(async () => onSceneLoaded(await LoadSceneImmediatelyAsync(loadPath, single)));

    public async Task<T?> LoadImmediatelyAsync<T>(string loadPath) where T : class
    {
        Throw.IfDisposed(IsDisposed);
        var target = Find(assetBundleTargets, loadPath);
        counter.Increase(loadPath, 1);
        using var work = Loop.Work();
        // Opening and loading both run on the thread pool, so the caller's thread does not wait
        // for the disk.
        return await Task.Run(() => Open(target).Load<T>(target.AssetPath));
    }

    public async Task<RawAsset> LoadRawImmediatelyAsync(string loadPath, bool withData)
    {
        Throw.IfDisposed(IsDisposed);
        var target = Find(rawAssetTargets, loadPath);
        counter.Increase(loadPath, 1);
        using var work = Loop.Work();
        // Without data the file is not read, but CreateCatalogItem still asks for its length, so a
        // missing file fails either way.
        var data = withData ? await File.ReadAllBytesAsync(PathOf(target)) : null;
        return new(PathOf(target), data, CreateCatalogItem(target, isAssetBundle: false));
    }

    public async Task<Scene> LoadSceneImmediatelyAsync(string loadPath, bool single)
    {
        Throw.IfDisposed(IsDisposed);
        var target = Find(assetBundleTargets, loadPath);
        counter.Increase(loadPath, 1);
        // A file that cannot be opened ends the load here, before Scenes.Load is called.
        Open(target);
        return await Scenes.Load(loadPath, single);
    }

    /// <summary>Runs all that is queued by now. After a failure it is queued again.</summary>
    public async Task Wait()
    {
        Throw.IfDisposed(IsDisposed);
        var orders = loaders;
        // Whatever is queued while the batch runs, for instance by a callback, goes into the new
        // list and waits for the next call.
        loaders = [];
        try
        {
            // Starts all orders together and waits for every one of them even if one fails, so
            // none is still running when the catch block puts them back.
            await Task.WhenAll(orders.Select(static load => load()));
        }
        catch
        {
            // The whole batch returns, ahead of newer orders. If one of three fails and a callback
            // has queued a fourth, the next call runs all four, so callbacks must bear being
            // called again.
            loaders.InsertRange(0, orders);
            throw;
        }
    }

    public void Unload(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        counter.Decrease(loadPath, 1);
    }

    public void Download(string loadPath) => Throw.IfDisposed(IsDisposed);

    public Task DownloadImmediatelyAsync(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        return DelayRandom(CancellationToken.None);
    }

    public Task DownloadCatalogItemsAsync(IReadOnlyList<CatalogItem> catalogItems) => DelayRandom(CancellationToken.None);

    public async Task<CatalogItem[]> GetCatalogItemsAsync(int downloadStep, bool includeDownloadedFile, CancellationToken cancellationToken) =>
        [.. (await GetAllCatalogItemsAsync(includeDownloadedFile, cancellationToken)).Where(item => item.DownloadStep == downloadStep)];

    /// <summary>Nothing is ever missing.</summary>
    public async Task<CatalogItem[]> GetAllCatalogItemsAsync(bool includeDownloadedFile, CancellationToken cancellationToken)
    {
        await DelayRandom(cancellationToken);
        // Every file counts as downloaded, so leaving those out leaves none.
        if (!includeDownloadedFile) return [];
        return
        [
            .. assetBundleTargets.Values.Select(target => CreateCatalogItem(target, isAssetBundle: true)),
            .. rawAssetTargets.Values.Select(target => CreateCatalogItem(target, isAssetBundle: false)),
        ];
    }

    public Task<AssetFileInfo[]> CollectUnusableFilesAsync(CancellationToken cancellationToken) => CollectAllAssetFilesAsync(cancellationToken);

    public async Task<AssetFileInfo[]> CollectAllAssetFilesAsync(CancellationToken cancellationToken)
    {
        await DelayRandom(cancellationToken);
        return [];
    }

    public Task DeleteFilesAsync(IReadOnlyList<AssetFileInfo> deleteFileInfo, CancellationToken cancellationToken) => DelayRandom(cancellationToken);

    public bool ExistsInCatalog(string loadPath) => assetBundleTargets.ContainsKey(loadPath) || rawAssetTargets.ContainsKey(loadPath);
    public bool HasDownloaded(string loadPath) => ExistsInCatalog(loadPath);
    public bool HasVersion() => true;
    public Task UpdateVersion(string version) => DelayRandom(CancellationToken.None);
    public bool ShouldUpdate(string version) => false;

    public void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        // Asking an unused Lazy for its value would open the file only to close it.
        foreach (var file in files.Values.Where(static file => file.IsValueCreated)) file.Value.Close();
        files.Clear();
    }

    /// <summary>About every second answer comes late.</summary>
    static Task DelayRandom(CancellationToken cancellationToken)
    {
        // This method is not async, so a cancelled token throws at the call itself, before there
        // is a task.
        cancellationToken.ThrowIfCancellationRequested();
        // Next(100) gives 0 to 99, so 49 of 100 values lead to a wait, of 0.1 to just under 0.5
        // seconds.
        return Loop.Random.Next(100) > 50 ? new Waits(cancellationToken).Seconds(Loop.Random.Next(100, 500) / 1000f) : Task.CompletedTask;
    }

    static AssetTarget Find(Dictionary<string, AssetTarget> targets, string loadPath)
    {
        if (!targets.TryGetValue(loadPath, out var target)) Throw.NullAsset(loadPath);
        return target;
    }

    void Queue(Func<Task> load)
    {
        Throw.IfDisposed(IsDisposed);
        loaders.Add(load);
    }

    string PathOf(AssetTarget target) => Path.Combine(contentFolder, target.AssetPath);

    /// <summary>Opens a file once, on any thread; one that could not be opened is tried again.</summary>
    AssetFile Open(AssetTarget target)
    {
        // Threads that ask at the same time may each make a Lazy, but only one is stored and
        // handed to all of them, so the file is read once.
        var file = files.GetOrAdd(target.LoadPath, _ => new(() => Read(target)));
        try
        {
            return file.Value;
        }
        catch
        {
            // The Lazy keeps its exception and would throw it for good, so it has to go. Removing
            // by key and value spares a new one that another thread may have stored meanwhile.
            files.TryRemove(new(target.LoadPath, file));
            throw;
        }
    }

    /// <summary>What a template names is found in the same way.</summary>
    AssetFile Read(AssetTarget target) => AssetFile.Open(
        AssetFile.Write(target.AssetPath, File.ReadAllBytes(PathOf(target)), shapes.Value.GetValueOrDefault(target.AssetPath)),
        (loadPath, type) => assetBundleTargets.TryGetValue(loadPath, out var needed) ? Open(needed).Load(needed.AssetPath, type) : null);

    /// <summary>
    /// The size is read from disk at each call. The hash comes from the load path and not from the
    /// content, so it stays the same when the file changes; the prefix keeps bundles and raw files
    /// apart.
    /// </summary>
    CatalogItem CreateCatalogItem(AssetTarget target, bool isAssetBundle) => new()
    {
        AssetPath = target.AssetPath,
        LoadPath = target.LoadPath,
        Size = new FileInfo(PathOf(target)).Length,
        FileName = Path.GetFileName(target.AssetPath),
        IsAssetBundle = isAssetBundle,
        Hash = (isAssetBundle ? AssetBundlePrefix : RawAssetPrefix) + RuntimeUtility.TextToMd5(target.LoadPath),
        DownloadStep = target.DownloadStep,
        EncryptionType = target.EncryptionType,
    };
}
