/*
 * Serves orders for assets, raw files, scenes and plain downloads in batches: it resolves catalog
 * items, fetches missing files, opens closed ones, counts the uses and hands the results to
 * callbacks. Orders gather in a shared queue until Wait takes them, while the immediate variants
 * send a batch of one through the same Serve. Opened files stay in two caches keyed by load path
 * until Unload brings their count down. Overlapping batches share running openings, and one
 * cancellation source ends them all. The collections have no locks, so calls and continuations
 * belong on one thread; only file work goes to the pool.
 */
namespace Game;

/// <summary>Fetches, opens and counts the assets of one login.</summary>
public sealed class RuntimeAssetManager : IAssetManager
{
    readonly string assetFolder;
    readonly AssetReferenceCounter references;
    readonly IDownloader downloader;
    readonly CatalogManager catalog;
    readonly SimpleAssetLoader loader;
    readonly AssetBundleCache bundles = new();
    readonly AssetCache<byte[]> raws = new();
    /// <summary>
    /// Openings still running, by load path, for bundles and raw files alike. An entry leaves when
    /// its opening ends, whether it worked or failed.
    /// </summary>
    readonly Dictionary<string, Task> opening = new(StringComparer.Ordinal);
    /// <summary>
    /// Entered by Fetch before it looks again at what is missing, so a batch that waited here skips
    /// files stored in the meantime.
    /// </summary>
    readonly Gate downloadGate = new();
    readonly Gate sceneGate = new();
    /// <summary>
    /// Serves both as the disposed flag and as the token for downloads and gates. It is cancelled
    /// but not disposed, so batches that end late can still read its Token.
    /// </summary>
    readonly CancellationTokenSource disposed = new();
    /// <summary>
    /// Orders for the next Wait. Wait swaps in a fresh queue, which is why the field is not
    /// readonly.
    /// </summary>
    AssetOrders queue = new();

    public RuntimeAssetManager(
        string catalogPath, string assetFolder, EncryptorResolver resolver, AssetReferenceCounter references, IDownloader downloader)
    {
        this.assetFolder = assetFolder;
        this.references = references;
        this.downloader = downloader;
        loader = new(resolver);
        catalog = new(catalogPath, resolver.GetEncryptor((int)EncryptionType.None));
        // Must run before this manager starts a download, or it would delete files that are being
        // written.
        Platform.Files.DeleteFolder(assetFolder + DownloadData.UnfinishedFolder);
    }

    public bool IsDisposed => disposed.IsCancellationRequested;

    public string GetStorePath(string fileName) => assetFolder + "/" + fileName;

    public void Load<T>(string loadPath, Action<T?> onAssetLoaded) where T : class
    {
        Throw.IfDisposed(IsDisposed);
        // Only queued: the catalog is not asked before Wait, so an unknown path shows up there and
        // not here.
        queue.Assets.Add(new AssetBundleOrder<T>(loadPath, onAssetLoaded));
    }

    public async Task<T?> LoadImmediatelyAsync<T>(string loadPath) where T : class
    {
        T? loaded = null;
        // HandOut runs inside Serve, so the callback has set the local by the time this await
        // ends. It stays null if the file yields nothing for the type.
        await Serve(new() { Assets = { new AssetBundleOrder<T>(loadPath, asset => loaded = asset) } }, DownloadMethod.Immediately);
        return loaded;
    }

    public void LoadRaw(string loadPath, bool withData, Action<RawAsset> onAssetLoaded)
    {
        Throw.IfDisposed(IsDisposed);
        queue.Raws.Add(new(loadPath, withData, onAssetLoaded));
    }

    public async Task<RawAsset> LoadRawImmediatelyAsync(string loadPath, bool withData)
    {
        RawAsset? loaded = null;
        await Serve(new() { Raws = { new(loadPath, withData, asset => loaded = asset) } }, DownloadMethod.Immediately);
        // Not null here: a Serve that ends without an error has called the callback of its raw
        // order.
        return loaded!;
    }

    public void LoadScene(string loadPath, bool single, Action<Scene> onSceneLoaded)
    {
        Throw.IfDisposed(IsDisposed);
        queue.Scenes.Add(new(loadPath, single, onSceneLoaded));
    }

    public async Task<Scene> LoadSceneImmediatelyAsync(string loadPath, bool single)
    {
        Scene? loaded = null;
        await Serve(new() { Scenes = { new(loadPath, single, scene => loaded = scene) } }, DownloadMethod.Immediately);
        // OpenScenes calls back before Serve ends, so a scene is set unless an error was thrown.
        return loaded!;
    }

    public void Download(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        queue.Downloads.Add(loadPath);
    }

    public Task DownloadImmediatelyAsync(string loadPath) =>
        Serve(new() { Downloads = { loadPath } }, DownloadMethod.Immediately);

    public async Task Wait()
    {
        var orders = queue;
        // Swapped before the first await, so orders placed while this batch runs, even by its own
        // callbacks, belong to the next Wait.
        queue = new();
        try
        {
            await Serve(orders, DownloadMethod.Wait, new());
        }
        catch
        {
            // The failed batch joins whatever was queued meanwhile, and the next Wait serves both.
            queue.PutBack(orders);
            throw;
        }
    }

    public void Unload(string loadPath)
    {
        Throw.IfDisposed(IsDisposed);
        // Checked before anything is lowered: an Unload too many would otherwise take counts from
        // dependencies that other assets still use.
        if (!references.Has(loadPath))
        {
            Log.Warning("キャッシュに存在しないアセットのUnloadが行われました。Unloadを呼び過ぎている可能性があります。 LoadPath:" + loadPath);
            return;
        }

        var items = new Dictionary<CatalogItem, int>();
        catalog.GetCatalogItems(loadPath, items);
        // Takes back what one load added in Serve. If a path brings A and B once each, both drop
        // by 1; if B was also loaded by itself, it goes from 2 to 1 and stays open.
        foreach (var (item, count) in items)
        {
            references.Decrease(item.LoadPath, count);
            if (references.Has(item.LoadPath)) continue;
            // A path has one count for both caches, so each cache is looked at once that count is
            // gone.
            if (bundles.Has(item.LoadPath)) bundles.Remove(item.LoadPath);
            if (raws.Has(item.LoadPath)) raws.Remove(item.LoadPath);
        }
    }

    public bool ExistsInCatalog(string loadPath) => catalog.ExistsInCatalog(loadPath);
    public bool HasVersion() => catalog.HasVersion;
    public bool ShouldUpdate(string version) => catalog.ShouldUpdateVersion(version);

    /// <summary>
    /// The catalog is replaced only after the download has ended, so a failed or cancelled one
    /// leaves the present version in use.
    /// </summary>
    public async Task UpdateVersion(string version) =>
        catalog.UpdateCatalog(await downloader.DownloadCatalog(version, disposed.Token), version);

    public bool HasDownloaded(string loadPath)
    {
        // An unlisted path answers false here, before its items are asked for. A listed one counts
        // as downloaded only if the files of its dependencies are stored too.
        if (!catalog.ExistsInCatalog(loadPath)) return false;
        var items = new Dictionary<CatalogItem, int>();
        catalog.GetCatalogItems(loadPath, items);
        return items.Keys.All(IsStored);
    }

    public Task<CatalogItem[]> GetCatalogItemsAsync(int downloadStep, bool includeDownloadedFile, CancellationToken cancellationToken)
    {
        var items = new Dictionary<CatalogItem, int>();
        catalog.GetCatalogItems(downloadStep, items);
        return Select([.. items.Keys], includeDownloadedFile, cancellationToken);
    }

    public Task<CatalogItem[]> GetAllCatalogItemsAsync(bool includeDownloadedFile, CancellationToken cancellationToken) =>
        Select([.. catalog.Items], includeDownloadedFile, cancellationToken);

    /// <summary>
    /// ToArray belongs inside the job: without it the lazy query would read the file sizes on the
    /// caller's thread. Files that Describe answers with null are dropped.
    /// </summary>
    public Task<AssetFileInfo[]> CollectAllAssetFilesAsync(CancellationToken cancellationToken) =>
        InBackground(() => Platform.Files.List(assetFolder).Select(Describe).OfType<AssetFileInfo>().ToArray(), cancellationToken);

    public async Task<AssetFileInfo[]> CollectUnusableFilesAsync(CancellationToken cancellationToken)
    {
        // Taken before the await, so the files are compared with the catalog as it was at the
        // call.
        var named = catalog.Items.Select(item => item.FileName).ToHashSet(StringComparer.Ordinal);
        return [.. (await CollectAllAssetFilesAsync(cancellationToken)).Where(file => !named.Contains(file.FileName))];
    }

    public async Task DeleteFilesAsync(IReadOnlyList<AssetFileInfo> deleteFileInfo, CancellationToken cancellationToken)
    {
        Log.Info(FormattableString.Invariant($"合計{deleteFileInfo.Sum(file => file.Size):#,0}bytesのファイルを削除します。"));
        await InBackground(() =>
        {
            foreach (var file in deleteFileInfo)
            {
                // Looked at between files: a cancelled deletion stops early, and the files deleted
                // so far stay deleted.
                cancellationToken.ThrowIfCancellationRequested();
                Platform.Files.Delete(file.StorePath);
            }
            return true;
        }, cancellationToken);
    }

    /// <summary>
    /// Fetches the given items even if they are stored already, unlike the batches of Serve.
    /// </summary>
    public async Task DownloadCatalogItemsAsync(IReadOnlyList<CatalogItem> catalogItems) =>
        await Fetch(catalogItems, DownloadMethod.DownloadCatalogItems, onlyMissing: false);

    /// <summary>Lets go of everything. What the screen still uses stays valid; batches still running end with the disposed error.</summary>
    public void Dispose()
    {
        if (IsDisposed) return;
        // Comes first because it turns IsDisposed true: openings that end later then close their
        // file instead of adding it to an emptied cache.
        disposed.Cancel();
        downloadGate.Dispose();
        sceneGate.Dispose();
        bundles.RemoveAll();
        raws.RemoveAll();
        references.Reset();
    }

    /// <summary>One batch: fetch what is missing, open what is closed, count it, hand it out. All at hand: it ends within the call.</summary>
    async Task Serve(AssetOrders orders, DownloadMethod method, AssetTimer? timer = null)
    {
        Throw.IfDisposed(IsDisposed);
        // Four groups with different needs: bundles to open, raw files to read, raw files of which
        // only the path is wanted, and plain downloads. The last group is fetched but not counted.
        var opened = new Dictionary<CatalogItem, int>();
        var read = new Dictionary<CatalogItem, int>();
        var stored = new Dictionary<CatalogItem, int>();
        var fetched = new Dictionary<CatalogItem, int>();
        foreach (var order in orders.Assets) catalog.GetCatalogItems(order.LoadPath, opened);
        foreach (var order in orders.Scenes) catalog.GetCatalogItems(order.LoadPath, opened);
        foreach (var order in orders.Raws) catalog.GetCatalogItems(order.LoadPath, order.WithData ? read : stored);
        foreach (var loadPath in orders.Downloads) catalog.GetCatalogItems(loadPath, fetched);

        try
        {
            var since = Time.RealNow;
            // What is not open yet. With A and B to open, A cached, C to read and B also wanted as
            // a stored file, this gives B and C, and the union below asks for each once.
            CatalogItem[] closed = [.. opened.Keys.Where(item => !bundles.Has(item.LoadPath)), .. read.Keys.Where(item => !raws.Has(item.LoadPath))];
            await Fetch([.. closed.Union(stored.Keys).Union(fetched.Keys)], method, onlyMissing: true);
            timer?.Measure(AssetPhase.Download, since);

            since = Time.RealNow;
            // Gets all keys and not just the closed ones, since a bundle cached before the
            // download may have been unloaded during it. OpenOnce skips those still open.
            if (closed.Length > 0) await Open(opened.Keys, read.Keys, orders.Assets, method);
            await Task.WhenAll(opened.Keys.Select(item => bundles.Get(item.LoadPath).Wake()));
            timer?.Measure(AssetPhase.AssetBundleAndRawAssetLoad, since);

            // Counted only when all files are open, so a batch that fails before this line has no
            // uses to give back.
            foreach (var (item, count) in opened.Concat(read).Concat(stored)) references.Increase(item.LoadPath, count);
            await OpenScenes(orders.Scenes, timer);
        }
        catch (Exception) when (IsDisposed)
        {
            // After a disposal the interrupted steps can fail in many ways, such as a cancelled
            // wait or an emptied cache. Callers get the one disposed error for all of them.
            Throw.IfDisposed(true);
        }
        // Stands outside the try, so an error from an asset or raw callback reaches the caller
        // unchanged even if that callback disposed the manager.
        HandOut(orders, timer);
        timer?.Log();
    }

    async Task Fetch(IReadOnlyList<CatalogItem> items, DownloadMethod method, bool onlyMissing)
    {
        // With everything stored the gate is not entered, and the call ends without waiting.
        if (onlyMissing && items.All(IsStored)) return;
        using (await downloadGate.Enter(disposed.Token))
        {
            // Looked up again inside the gate, because another batch may have stored some of these
            // files while this one waited.
            var missing = items.Where(item => !onlyMissing || !IsStored(item))
                .Select(item => new DownloadData(method, catalog.Version!, GetStorePath(item.FileName), item)).ToArray();
            // A downloader may read the first entry unasked, so it must not get an empty list.
            if (missing.Length > 0) await downloader.DownloadAndStoreCatalogItems(missing, disposed.Token);
        }
        // Stops the batch if the manager was disposed during the download, even when the
        // downloader ended without an error.
        Throw.IfDisposed(IsDisposed);
    }

    /// <summary>Opens files side by side, each once. Damaged ones are fetched again, once.</summary>
    async Task Open(
        IReadOnlyCollection<CatalogItem> opened, IReadOnlyCollection<CatalogItem> read, List<IAssetBundleOrder> orders, DownloadMethod method)
    {
        // One path can be ordered with several types, and a second key would make ToDictionary
        // throw. The first order decides what is decoded in the background; HandOut loads each
        // order's own type.
        var types = orders.DistinctBy(order => order.LoadPath).ToDictionary(order => order.LoadPath, order => order.AssetType);
        // At most two passes. A damaged file is deleted and fetched after the first; if it is
        // damaged again, the second deletes it and throws.
        for (var isRepaired = false; ; isRepaired = true)
        {
            // The order matters: OpenBundle finds a dependency only in the cache or among the
            // running openings, so dependencies must start before whatever needs them.
            Task[] tasks = [.. catalog.InOrderOfNeed(opened).Select(item => OpenBundle(item, types.GetValueOrDefault(item.LoadPath) ?? PictureType(item))), .. read.Select(ReadRaw)];
            // Waits for all tasks without throwing, so that every failure can be judged below. The
            // captured context is kept because the code after it touches unlocked collections.
            await Task.WhenAll(tasks).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
            Throw.IfDisposed(IsDisposed);

            // A cancelled task has no Exception, so it is turned into an
            // OperationCanceledException.
            var failures = tasks.Where(task => !task.IsCompletedSuccessfully)
                .Select(task => task.Exception?.InnerException ?? new OperationCanceledException()).ToArray();
            if (failures.Length == 0) return;
            // Any other error wins over damaged files: it ends the batch before a file is deleted.
            if (failures.FirstOrDefault(failure => failure is not AssetFileBrokenException) is { } other) throw other;

            // A bundle that awaits a damaged dependency fails with that dependency's error, so one
            // file can turn up several times.
            var broken = failures.Cast<AssetFileBrokenException>().DistinctBy(file => file.StorePath).ToArray();
            foreach (var file in broken)
            {
                Log.Warning(file.Message);
                // Once deleted, the file counts as missing, which is what makes the Fetch below,
                // or that of a later batch, take it again.
                Platform.Files.Delete(file.StorePath);
            }
            if (isRepaired) throw new AggregateFileBrokenException(broken);
            await Fetch([.. broken.Select(file => file.CatalogItem)], method, onlyMissing: true);
        }
    }

    /// <summary>Nobody orders the pictures that a template names. They are decoded side by side all the same, not one by one when it is read.</summary>
    static Type? PictureType(CatalogItem item) => AssetFile.IsPicture(item.AssetPath) ? typeof(Sprite) : null;

    /// <param name="type">What will be taken out of the file: it is decoded in the background too.</param>
    Task OpenBundle(CatalogItem item, Type? type) => OpenOnce(item, bundles, async () =>
    {
        // Gathered before the pool thread starts, so the loader reads this private map and not the
        // shared caches.
        var needed = new Dictionary<string, (AssetFile File, string AssetPath)>(StringComparer.Ordinal);
        foreach (var loadPath in item.Dependencies ?? [])
        {
            // If the dependency fails, its error is thrown here and this opening fails with it.
            if (opening.TryGetValue(loadPath, out var running)) await running;
            if (!bundles.Has(loadPath)) continue;
            needed[loadPath] = (bundles.Get(loadPath), catalog.GetCatalogItemWithoutDependencies(loadPath).AssetPath);
        }
        // A name that is not among the gathered dependencies is answered with null.
        return await Task.Run(() => loader.LoadAssetBundle(GetStorePath(item.FileName), item, type,
            (loadPath, wanted) => needed.TryGetValue(loadPath, out var asset) ? asset.File.Load(asset.AssetPath, wanted) : null));
    }, file => file.Close());

    Task ReadRaw(CatalogItem item) => OpenOnce(item, raws,
        () => Task.Run(() => loader.LoadBytes(GetStorePath(item.FileName), item)), _ => { });

    /// <summary>Whoever needs a file that is being opened awaits the same opening.</summary>
    Task OpenOnce<T>(CatalogItem item, AssetCache<T> cache, Func<Task<T>> open, Action<T> close)
    {
        if (cache.Has(item.LoadPath)) return Task.CompletedTask;
        // Bundles and raw files share this map, so the lookup goes by path alone.
        if (opening.TryGetValue(item.LoadPath, out var running)) return running;
        var task = Run();
        // An opening that ended within the call has already run its finally. Storing it now would
        // leave a finished entry behind, and later callers would get it instead of opening the
        // file again.
        if (!task.IsCompleted) opening[item.LoadPath] = task;
        return task;

        async Task Run()
        {
            using var work = Loop.Work();
            try
            {
                var asset = await open();
                // Dispose has already emptied the cache, so a file that arrives late has to be
                // closed here.
                if (IsDisposed) close(asset);
                else cache.Add(item.LoadPath, asset);
            }
            finally
            {
                // Comes after the cache entry is made, so there is no moment at which the path is
                // in neither place. After a failure it clears the way for the repair pass.
                opening.Remove(item.LoadPath);
            }
        }
    }

    async Task OpenScenes(List<SceneOrder> orders, AssetTimer? timer)
    {
        if (orders.Count == 0) return;
        var since = Time.RealNow;
        var scenes = new List<Scene>(orders.Count);
        using (await sceneGate.Enter(disposed.Token))
        {
            try
            {
                // One after another in the order given, since a single scene may affect those
                // loaded before it.
                foreach (var order in orders) scenes.Add(await Scenes.Load(order.LoadPath, order.Single));
            }
            catch
            {
                // None of these scenes has been handed out yet, so the ones already loaded are
                // unloaded again without waiting for it.
                foreach (var scene in scenes) Scenes.Unload(scene).Forget();
                throw;
            }
        }
        timer?.Measure(AssetPhase.SceneLoad, since);

        since = Time.RealNow;
        // The gate is free again by now, so a callback may load another scene without waiting for
        // this batch.
        for (var i = 0; i < scenes.Count; i++) orders[i].Loaded(scenes[i]);
        timer?.Measure(AssetPhase.OnScene, since);
    }

    void HandOut(AssetOrders orders, AssetTimer? timer)
    {
        var since = Time.RealNow;
        // All assets are taken out before the first callback runs; a callback that unloads a path
        // could otherwise close a file that a later order still needs.
        var assets = orders.Assets.ConvertAll(order =>
        {
            var item = catalog.GetCatalogItemWithoutDependencies(order.LoadPath);
            return bundles.Get(item.LoadPath).Load(item.AssetPath, order.AssetType);
        });
        timer?.Measure(AssetPhase.AssetLoad, since);

        since = Time.RealNow;
        for (var i = 0; i < assets.Count; i++) orders.Assets[i].OnAssetLoaded(assets[i]);
        timer?.Measure(AssetPhase.OnAsset, since);

        since = Time.RealNow;
        foreach (var order in orders.Raws)
        {
            var item = catalog.GetCatalogItemWithoutDependencies(order.LoadPath);
            // Without data the file was only fetched, so the raw cache is not asked and the order
            // gets the path alone.
            order.Loaded(new(GetStorePath(item.FileName), order.WithData ? raws.Get(item.LoadPath) : null, item));
        }
        timer?.Measure(AssetPhase.OnRawAsset, since);
    }

    /// <summary>
    /// Looks only for the file's presence. Its size and hash are checked when it is opened.
    /// </summary>
    bool IsStored(CatalogItem item) => Platform.Files.Exists(GetStorePath(item.FileName));

    Task<CatalogItem[]> Select(CatalogItem[] items, bool includeDownloadedFile, CancellationToken cancellationToken)
    {
        if (cancellationToken.IsCancellationRequested) return Task.FromCanceled<CatalogItem[]>(cancellationToken);
        // With nothing to filter, the result is ready at once and no thread is used.
        return includeDownloadedFile || items.Length == 0
            ? Task.FromResult(items)
            : InBackground(() => Array.FindAll(items, item => !IsStored(item)), cancellationToken);
    }

    /// <summary>Null for a file that has gone since it was listed, as damaged ones do when they are opened.</summary>
    static AssetFileInfo? Describe(string path)
    {
        try
        {
            // For "a/b/c.bin" the last slash is at 3, so the name starts at 4 and is "c.bin".
            // Without a slash the index is -1 and the whole path is the name.
            return new(path[(path.LastIndexOf('/') + 1)..], path, Platform.Files.Size(path));
        }
        catch (FileNotFoundException)
        {
            return null;
        }
    }

    static async Task<T> InBackground<T>(Func<T> job, CancellationToken cancellationToken)
    {
        using var work = Loop.Work();
        var result = await Task.Run(job, cancellationToken);
        // Task.Run heeds the token only until the job starts, so a result that comes after a
        // cancellation is dropped here.
        cancellationToken.ThrowIfCancellationRequested();
        return result;
    }
}
