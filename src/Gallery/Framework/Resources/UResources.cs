namespace Gallery;

/// <summary>Loads by resource path: from a bundle that is known to hold it, else from what is built into the program.</summary>
public static class UResources
{
    /// <summary>The manifest's name inside its bundle.</summary>
    public static readonly string MANIFEST_BUNDLENAME = BrisolenPath.ToResources("AssetBundleManifest.asset");

    static readonly PerLoop<AssetBundles> Bundles = new(static () => new());
    static readonly PerLoop<AssetListDownload> Downloads = new(static () => new(""));

    internal static AssetBundleManifest Manifest => Bundles.Value.Manifest;

    /// <param name="url">Stands before the path of every download.</param>
    /// <returns>False when it has been called before.</returns>
    public static bool Initialize(string url)
    {
        Downloads.Value = new(url);
        return ResourcesSystem.Create();
    }

    public static void RegisterAssetData(IEnumerable<AssetData> assets)
    {
        foreach (var asset in assets) Bundles.Value.Regist(asset);
    }

    /// <summary>At once, if it is built in; null when there is no such thing of this type.</summary>
    /// <param name="unloadAssetBundle">Gives the bundle back as soon as its asset is there.</param>
    public static Task<T?> Load<T>(string path, bool unloadAssetBundle = false) where T : class =>
        Bundles.Value.Find(path) is { } found ? LoadFromAssetBundle<T>(path, found.Asset, found.AssetName, unloadAssetBundle) : Task.FromResult(Resources.Get<T>(path));

    /// <summary>Reads what is built in on another thread.</summary>
    public static Task<T?> LoadAsync<T>(string path, bool unloadAssetBundle = false) where T : class =>
        Bundles.Value.Find(path) is null ? Resources.Load<T>(path) : Load<T>(path, unloadAssetBundle);

    public static async Task<bool> LoadManifest(AssetData asset)
    {
        if (asset.AssetType != AssetData.Type.AssetBundleManifest)
        {
            Log.Error($"asset type must be AssetData.Type.AssetBundleManifest. type={asset.AssetType}");
            return false;
        }
        if (await LoadAssetFromCacheOrDownload(asset) is not { Bundle: { } file }) return false;
        var manifest = file.Load<AssetBundleManifest>(MANIFEST_BUNDLENAME);
        UnloadAssetBundle(asset.BundleName);
        if (manifest is not null) Bundles.Value.Manifest = manifest;
        return manifest is not null;
    }

    /// <summary>Null unless it is open.</summary>
    public static LoadedAssetBundle? GetLoadedAssetBundle(string name) => Bundles.Value.Get(name);

    /// <summary>Counts the bundle and all that it needs, until it is unloaded as often.</summary>
    public static Task<LoadedAssetBundle?> LoadAssetBundle(AssetData asset) => Bundles.Value.Load(asset);

    public static void UnloadAssetBundle(string name) => Bundles.Value.Unload(name);

    public static void UnloadAssetBundleAll() => Bundles.Value.UnloadAll();

    public static async Task<LoadedAssetBundle?> LoadAssetFromCacheOrDownload(AssetData asset, DownloadAssetEvent? callbacks = null)
    {
        if (AssetCache.Check(asset, simpleCheck: true) && await LoadAssetBundle(asset) is { } kept) return kept;
        return await DownloadAndCacheAssetList([asset], callbacks) ? await LoadAssetBundle(asset) : null;
    }

    /// <returns>Whether all of them are there.</returns>
    public static Task<bool> DownloadAndCacheAssetList(IReadOnlyList<AssetData> assetList, DownloadAssetEvent? callback = null) =>
        Downloads.Value.Run(assetList, callback);

    /// <summary>Tries again what has gone wrong.</summary>
    public static void ResumeDownloadAndCacheAssetList() => Downloads.Value.Resume();

    public static void CancelDownloadAndCacheAssetList() => Downloads.Value.Cancel();

    /// <summary>Those of the list that must be fetched.</summary>
    /// <param name="simpleCheck">Compares lengths only.</param>
    public static Task<IReadOnlyList<AssetData>> CheckCachedAssetList(
        IReadOnlyList<AssetData> assetList, Action<float>? progress = null, bool simpleCheck = false) => AssetCache.Check(assetList, simpleCheck, progress);

    /// <summary>Deletes the fetched files that the list does not name.</summary>
    public static Task ClearUnusedCache(IReadOnlyList<AssetData> useAssetList, Action<float>? progress = null) =>
        AssetCache.ClearUnused(useAssetList, progress);

    static async Task<T?> LoadFromAssetBundle<T>(string path, AssetData assetData, string assetName, bool unloadAssetBundle) where T : class
    {
        if (await LoadAssetBundle(assetData) is not { Bundle: { } file })
        {
            Log.Warning($"failed load AssetBundle. path={path} bundle={assetData.BundleName}");
            return null;
        }
        var asset = file.Load<T>(assetName);
        if (unloadAssetBundle) UnloadAssetBundle(assetData.BundleName);
        return asset;
    }
}
