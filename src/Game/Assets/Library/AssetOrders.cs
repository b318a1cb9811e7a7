namespace Game;

/// <summary>An asset that a batch has to take out of its file.</summary>
interface IAssetBundleOrder
{
    string LoadPath { get; }
    Type AssetType { get; }
    void OnAssetLoaded(object? asset);
}

sealed record AssetBundleOrder<T>(string LoadPath, Action<T?> Loaded) : IAssetBundleOrder where T : class
{
    public Type AssetType => typeof(T);
    public void OnAssetLoaded(object? asset) => Loaded(asset as T);
}

sealed record RawAssetOrder(string LoadPath, bool WithData, Action<RawAsset> Loaded);

sealed record SceneOrder(string LoadPath, bool Single, Action<Scene> Loaded);

/// <summary>What one batch serves: everything it needs is fetched and opened together.</summary>
sealed class AssetOrders
{
    public List<string> Downloads { get; } = [];
    public List<IAssetBundleOrder> Assets { get; } = [];
    public List<RawAssetOrder> Raws { get; } = [];
    public List<SceneOrder> Scenes { get; } = [];

    /// <summary>Puts orders that could not be served before those that came since.</summary>
    public void PutBack(AssetOrders unserved)
    {
        Downloads.InsertRange(0, unserved.Downloads);
        Assets.InsertRange(0, unserved.Assets);
        Raws.InsertRange(0, unserved.Raws);
        Scenes.InsertRange(0, unserved.Scenes);
    }
}
