using System.Collections.Concurrent;
using System.Globalization;

namespace Studio.Build;

/// <summary>
/// Writes the download host's folder: the catalog and the enciphered files of one asset version. The version before stays,
/// so that a running game keeps its files.
/// </summary>
sealed class Publisher(Workspace workspace, AssetSettings settings)
{
    readonly Store store = workspace.Store;
    readonly ConcurrentBag<(CatalogItem Item, Blob File)> items = [];
    readonly EncryptorResolver encryptors = new(settings);

    string Host => Path.Combine(workspace.Output, "host");
    string VersionFile => Path.Combine(Host, "version.txt");

    public void Add(Asset asset, Blob plain)
    {
        var assetPath = $"{AssetDefine.ASSET_BUNDLE_PATH}/{asset.Path}";
        Add(new()
        {
            LoadPath = AssetTargetInfo.ToLoadPath(asset.Path),
            AssetPath = assetPath,
            IsAssetBundle = true,
            Dependencies = [.. asset.Dependencies],
        }, $"{asset.Shape} {plain.Md5}", () => AssetFile.Write(assetPath, store.Read(plain), asset.Shape));
    }

    public void AddMaster(Blob plain) => Add(new()
    {
        LoadPath = AssetDefine.MASTER_LOAD_PATH,
        AssetPath = $"{AssetDefine.RAW_ASSET_PATH}/{AssetDefine.MASTER_FILE_NAME}",
        DownloadStep = (int)DownloadStep.Master,
    }, plain.Md5, () => store.Read(plain));

    void Add(CatalogItem item, string key, Func<byte[]> make)
    {
        item.EncryptionType = EncryptionStrengthDirector.DecideStrength(item.IsAssetBundle, item.LoadPath);
        var file = store.GetOrMake($"{item.LoadPath} {key} {settings}", () => encryptors.GetEncryptor(item.EncryptionType).Encrypt(make()));
        item.FileName = RuntimeUtility.TextToMd5($"{item.LoadPath} {file.Md5}");
        item.Hash = file.Md5;
        item.Size = file.Size;
        items.Add((item, file));
    }

    public void Publish()
    {
        var sorted = items.OrderBy(entry => entry.Item.LoadPath, StringComparer.Ordinal).ToList();
        var catalog = new Catalog
        {
            Items = [.. sorted.Select(entry => entry.Item)],
            TotalSize = sorted.Sum(entry => entry.Item.Size),
        };
        var version = VersionOf(catalog);
        catalog.Version = version;

        var before = File.Exists(VersionFile) ? File.ReadAllText(VersionFile).Trim() : "";
        var tree = new FileTree(Path.Combine(Host, "asset", version));
        tree.Add($"Android/{settings.CatalogFileName}", store.GetOrMake($"catalog {version}", catalog.ToJson));
        foreach (var (item, file) in sorted) tree.Add($"Android/{RuntimeConst.EncryptedAssetDirectoryName}/{item.FileName}", file);
        tree.Write(store);

        if (version == before) return;
        var draft = $"{VersionFile}.new";
        File.WriteAllText(draft, version);
        File.Move(draft, VersionFile, overwrite: true);
        foreach (var old in Directory.EnumerateDirectories(Path.Combine(Host, "asset")))
            if (Path.GetFileName(old) is var name && name != version && name != before) Directory.Delete(old, recursive: true);
    }

    /// <summary>Reports assets that need something unknown, or themselves.</summary>
    public void CheckDependencies()
    {
        var all = items.ToDictionary(entry => entry.Item.LoadPath, entry => entry.Item);
        var done = new HashSet<string>();
        foreach (var item in all.Values) Visit(item, []);

        void Visit(CatalogItem item, HashSet<string> above)
        {
            if (!above.Add(item.LoadPath)) workspace.Problems.Add(new(item.AssetPath), "it needs itself");
            else if (done.Add(item.LoadPath))
                foreach (var name in item.Dependencies ?? [])
                    if (all.TryGetValue(name, out var needed)) Visit(needed, above);
                    else workspace.Problems.Add(new(item.AssetPath), $"there is no asset {name}");
            above.Remove(item.LoadPath);
        }
    }

    /// <summary>A positive number that changes with the catalog's content, and only then.</summary>
    static string VersionOf(Catalog catalog)
    {
        var digits = RuntimeUtility.BytesToMd5(catalog.ToJson())[..8];
        var number = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture) & int.MaxValue;
        return Math.Max(number, 1).ToString(CultureInfo.InvariantCulture);
    }
}
