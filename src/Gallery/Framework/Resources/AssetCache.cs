using System.Diagnostics;

namespace Gallery;

/// <summary>The fetched files. The game's own lie elsewhere, out of reach.</summary>
static class AssetCache
{
    public static string AssetCacheDirectory => $"{BrisolenPath.AbsoluteCache}/Asset";

    /// <summary>Null when the list names no plain file.</summary>
    public static string? PathOf(AssetData asset)
    {
        if (asset.AssetType != AssetData.Type.DefaultAssetBundle) return IsPlain(asset.FileName) ? $"{AssetCacheDirectory}/{asset.FileName}" : null;
        var (name, version) = (asset.BundleName, UResources.Manifest[asset.BundleName].Hash);
        return IsPlain(name) && IsPlain(version) ? $"{BrisolenPath.AbsoluteCache}/Bundles/{version}/{name}" : null;
    }

    /// <param name="simpleCheck">The length will do.</param>
    public static bool Check(AssetData asset, bool simpleCheck)
    {
        if (PathOf(asset) is not { } path || !Platform.Files.Exists(path)) return false;
        if (asset.AssetType == AssetData.Type.DefaultAssetBundle) return true;
        return simpleCheck ? Platform.Files.Size(path) == asset.Size : SystemUtility.ComputeHashMD5(Platform.Files.Read(path)) == asset.Hash;
    }

    /// <summary>Those that must be fetched.</summary>
    public static async Task<IReadOnlyList<AssetData>> Check(IReadOnlyList<AssetData> assets, bool simpleCheck, Action<float>? progress)
    {
        var missing = new List<AssetData>();
        await Each(assets, asset =>
        {
            if (!Check(asset, simpleCheck)) missing.Add(asset);
        }, progress);
        return missing;
    }

    public static Task ClearUnused(IReadOnlyList<AssetData> used, Action<float>? progress)
    {
        var kept = used.Select(static asset => asset.FileName).ToHashSet();
        return Each(Platform.Files.List(AssetCacheDirectory), path =>
        {
            if (!kept.Contains(Path.GetFileName(path))) Platform.Files.Delete(path);
        }, progress);
    }

    static bool IsPlain(string name) => name is not ("" or "." or "..") && name.AsSpan().IndexOfAny("/\\:\0") < 0;

    /// <summary>As many in a frame as it has room for.</summary>
    static async Task Each<T>(IReadOnlyList<T> all, Action<T> act, Action<float>? progress)
    {
        var slice = TimeSpan.FromSeconds(1.0 / Screen.FrameRate - 0.001);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < all.Count; i++)
        {
            act(all[i]);
            if (i < all.Count - 1 && Stopwatch.GetElapsedTime(start) < slice) continue;
            progress?.Invoke((i + 1f) / all.Count);
            if (i == all.Count - 1) return;
            await ResourcesSystem.Instance.Wait.Frame();
            start = Stopwatch.GetTimestamp();
        }
    }
}
