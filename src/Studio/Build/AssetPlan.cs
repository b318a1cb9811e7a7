using Studio.Drawing;

namespace Studio.Build;

/// <summary>Says for every address of the asset table where its file comes from.</summary>
sealed class AssetPlan
{
    readonly Dictionary<string, Func<Asset>> makers = [];

    /// <summary>
    /// A file that lies under its own address wins over everything that is made. Books may make whole families: what has no
    /// address is left out.
    /// </summary>
    public AssetPlan(Workspace workspace, IReadOnlyCollection<Recipe> recipes)
    {
        var open = Addresses.ToHashSet();
        foreach (var file in workspace.Files("assets"))
        {
            var path = file["assets/".Length..];
            if (open.Remove(path)) makers[path] = () => Build.Asset.FromFile(workspace, file, path);
            else workspace.Problems.Add(new(file), "the asset table has no such address");
        }
        foreach (var book in Books())
            foreach (var asset in book.Assets(workspace))
                if (open.Remove(asset.Path)) makers[asset.Path] = () => asset;
        foreach (var recipe in recipes)
            if (open.Remove(recipe.Name)) makers[recipe.Name] = () => Painter.ToAsset(recipe);
        foreach (var path in open) workspace.Problems.Add(new(path), "no source, recipe or book makes this asset");
    }

    public static IReadOnlyList<string> Addresses { get; } =
        [.. new AssetTargetInfo().GetAssetBundleTargets().Select(target => target.AssetPath[(AssetDefine.ASSET_BUNDLE_PATH.Length + 1)..])];

    public Asset Asset(string path) => makers[path]();

    static IEnumerable<IAssetBook> Books() => typeof(IAssetBook).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IAssetBook)))
        .Select(type => (IAssetBook)Activator.CreateInstance(type)!);
}
