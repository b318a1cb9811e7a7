namespace Gallery;

/// <summary>An open bundle, or one that is about to be, with the number of those who need it.</summary>
public sealed class LoadedAssetBundle
{
    internal LoadedAssetBundle(string name, Task<AssetFile?> opening) => (Name, Opening) = (name, opening);

    public string Name { get; }
    public int RefCount { get; internal set; }

    public bool IsValid => Bundle is not null;

    /// <summary>Null until it is open.</summary>
    public AssetFile? Bundle => Opening.IsCompletedSuccessfully ? Opening.Result : null;

    internal Task<AssetFile?> Opening { get; }
}
