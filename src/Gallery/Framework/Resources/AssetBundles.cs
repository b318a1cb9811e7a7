namespace Gallery;

/// <summary>The bundles in memory. Each load counts the bundle and all that it needs; at 0 a bundle goes.</summary>
sealed class AssetBundles
{
    /// <summary>No two open files share a path: those of the game keep theirs.</summary>
    static readonly string Start = BrisolenPath.ToResources("");

    readonly Dictionary<string, AssetData> assets = [];
    readonly Dictionary<string, (AssetData Asset, string AssetName)> contents = [];
    readonly Dictionary<string, LoadedAssetBundle> loaded = [];

    public AssetBundleManifest Manifest { get; set; } = new();

    /// <summary>The first to name a bundle or a path keeps it.</summary>
    public void Regist(AssetData asset)
    {
        assets.TryAdd(asset.BundleName, asset);
        foreach (var content in asset.ContentsList) contents.TryAdd(content.ResourcePath, (asset, content.AssetName));
    }

    public (AssetData Asset, string AssetName)? Find(string resourcePath) => contents.TryGetValue(resourcePath, out var found) ? found : null;

    public LoadedAssetBundle? Get(string name) => loaded.GetValueOrDefault(name) is { IsValid: true } bundle ? bundle : null;

    /// <summary>Null when the bundle or anything that it needs cannot be had; then nothing stays counted.</summary>
    public async Task<LoadedAssetBundle?> Load(AssetData asset)
    {
        var taken = new List<LoadedAssetBundle>();
        foreach (var name in Manifest[asset.BundleName].Dependencies.Append(asset.BundleName))
        {
            if ((name == asset.BundleName ? asset : assets.GetValueOrDefault(name)) is { } needed && await Take(needed) is { } bundle)
            {
                taken.Add(bundle);
                continue;
            }
            Log.Warning($"{asset.BundleName}: {name} cannot be loaded.");
            taken.ForEach(Release);
            return null;
        }
        return taken[^1];
    }

    public void Unload(string name)
    {
        if (Get(name) is not { } bundle) return;
        Release(bundle);
        foreach (var needed in Manifest[name].Dependencies.Select(Get).OfType<LoadedAssetBundle>()) Release(needed);
    }

    /// <summary>Whatever the counts are; what is under way is left alone.</summary>
    public void UnloadAll()
    {
        foreach (var bundle in loaded.Values.Where(static bundle => bundle.IsValid).ToArray()) Close(bundle);
    }

    async Task<LoadedAssetBundle?> Take(AssetData asset)
    {
        if (!loaded.TryGetValue(asset.BundleName, out var bundle)) loaded[asset.BundleName] = bundle = new(asset.BundleName, Open(asset));
        bundle.RefCount++;
        if (await bundle.Opening is not null) return bundle;
        Release(bundle);
        return null;
    }

    /// <summary>What a template names lies in the bundles that its own one needs.</summary>
    object? FindNeeded(string name, Type type) =>
        Find(name) is { } found ? Get(found.Asset.BundleName)?.Bundle?.Load(found.AssetName, type) : null;

    void Release(LoadedAssetBundle bundle)
    {
        if (--bundle.RefCount == 0) Close(bundle);
    }

    void Close(LoadedAssetBundle bundle)
    {
        bundle.Bundle?.Close();
        if (loaded.GetValueOrDefault(bundle.Name) == bundle) loaded.Remove(bundle.Name);
    }

    async Task<AssetFile?> Open(AssetData asset)
    {
        if (AssetCache.PathOf(asset) is not { } path || !Platform.Files.Exists(path))
        {
            Log.Warning($"no exists load request file. path={AssetCache.PathOf(asset)} bundleName={asset.BundleName}");
            return null;
        }
        try
        {
            using var work = Loop.Work();
            var file = AssetFile.Open(await Task.Run(() => Platform.Files.Read(path)), FindNeeded);
            if (file.AssetPath.StartsWith(Start, StringComparison.Ordinal)) return file;
            file.Close();
            Log.Error($"{asset.BundleName} holds {file.AssetPath}, which does not begin with {Start}.");
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or InvalidOperationException)
        {
            Log.Error($"{asset.BundleName}: {failure.Message}");
        }
        return null;
    }
}
