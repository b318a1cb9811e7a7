using System.Text;
using System.Text.Json;

namespace Gallery;

/// <summary>Two dishes, each in a bundle that needs that of the tableware: this one stays open as long as either does.</summary>
public sealed class BundlesPanel : Component
{
    const string Tableware = "tableware";

    /// <summary>What each bundle holds: the name of a picture.</summary>
    static readonly (string Name, string Picture)[] Bundles = [("chazuke", "clip/dish0"), ("ramen", "clip/dish2"), (Tableware, "icon/plate")];

    [Wired] Stepper[] steppers = null!;

    protected override void OnStart() => Begin().Forget();

    protected override void OnDestroy()
    {
        foreach (var (name, _) in Bundles.SkipLast(1))
            while (UResources.GetLoadedAssetBundle(name) is not null) UResources.UnloadAssetBundle(name);
    }

    async Task Begin()
    {
        var manifest = new AssetBundleManifest { Bundles = Bundles.SkipLast(1).ToDictionary(static bundle => bundle.Name, static _ => new AssetBundleManifest.Bundle("1", [Tableware])) };
        await Wait.For(UResources.LoadManifest(Pack("manifest", UResources.MANIFEST_BUNDLENAME, JsonSerializer.Serialize(manifest), AssetData.Type.AssetBundleManifest)));
        var assets = Array.ConvertAll(Bundles, static bundle => Pack(bundle.Name, PathOf(bundle.Name), bundle.Picture, AssetData.Type.CompressedAssetBundle));
        UResources.RegisterAssetData(assets);
        for (var i = 0; i < assets.Length - 1; i++)
        {
            var asset = assets[i];
            steppers[i].OnStep(way => Step(asset, way).Forget());
        }
        await Step(assets[0], 1);
    }

    async Task Step(AssetData asset, int way)
    {
        if (way > 0) await Wait.For(UResources.LoadAssetBundle(asset));
        else UResources.UnloadAssetBundle(asset.BundleName);
        for (var i = 0; i < steppers.Length; i++) Show(steppers[i], Bundles[i].Name);
    }

    static void Show(Stepper stepper, string name)
    {
        var bundle = UResources.GetLoadedAssetBundle(name);
        var picture = bundle?.Bundle!.Load<TextFile>(PathOf(name))!.Text ?? "icon/box";
        stepper.Show($"{bundle?.RefCount ?? 0}", Resources.Get<Sprite>(picture), isLeast: bundle is null);
    }

    static string PathOf(string name) => BrisolenPath.ToResources($"{name}.txt");

    /// <summary>Puts a bundle where a download would have left it.</summary>
    static AssetData Pack(string name, string assetName, string text, AssetData.Type type)
    {
        var file = AssetFile.Write(assetName, Encoding.UTF8.GetBytes(text));
        var asset = new AssetData { AssetType = type, BundleName = name, FileName = $"gallery-{name}", Size = file.Length, ContentsList = [new(name, assetName)] };
        Platform.Files.Write(AssetCache.PathOf(asset)!, file);
        return asset;
    }
}
