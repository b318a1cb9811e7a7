/*
 * Keeps opened assets under their exact, case-sensitive load path and gives subclasses a hook to
 * release them. Adding twice, or getting or removing what is absent, throws, so callers ask Has
 * first.
 */
namespace Game;

/// <summary>Opened assets by load path.</summary>
class AssetCache<T>
{
    readonly Dictionary<string, T> cache = new(StringComparer.Ordinal);

    public void Add(string loadPath, T asset)
    {
        if (!cache.TryAdd(loadPath, asset))
            throw new InvalidOperationException($"既にキャッシュに保存されています。 LoadPath:{loadPath}, Type:{typeof(T).Name}");
    }

    public bool Has(string loadPath) => cache.ContainsKey(loadPath);

    public T Get(string loadPath) => cache.TryGetValue(loadPath, out var asset)
        ? asset
        : throw new InvalidOperationException($"キャッシュされていないアセットを取得しようとしました. LoadPath:{loadPath}, Type:{typeof(T).Name}");

    public void Remove(string loadPath)
    {
        // Get throws for an unknown path, and the hook runs before the entry goes, so an asset
        // whose release throws stays listed.
        OnRemove(Get(loadPath));
        cache.Remove(loadPath);
    }

    public void RemoveAll()
    {
        // Releases everything before clearing, as the hook needs the assets.
        foreach (var asset in cache.Values) OnRemove(asset);
        cache.Clear();
    }

    protected virtual void OnRemove(T asset) { }
}

/// <summary>Open asset files. Removing one lets go of the file; what is in use stays valid.</summary>
sealed class AssetBundleCache : AssetCache<AssetFile>
{
    protected override void OnRemove(AssetFile asset) => asset.Close();
}
