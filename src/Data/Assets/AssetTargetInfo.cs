namespace Data;

/// <summary>The table of every file in the asset tree, with the load path under which the game asks for it. All paths begin in the content folder.</summary>
public sealed class AssetTargetInfo
{
    static readonly string[] Paths = ReadPaths();

    /// <summary>All asset files in the order of the tree: a folder's own files first, then its subfolders, by character code.</summary>
    public AssetTarget[] GetAssetBundleTargets() => Array.ConvertAll(Paths, path => new AssetTarget
    {
        AssetPath = $"{AssetDefine.ASSET_BUNDLE_PATH}/{path}",
        LoadPath = ToLoadPath(path),
    });

    public AssetTarget[] GetRawAssetTargets() =>
    [
        new()
        {
            AssetPath = $"{AssetDefine.RAW_ASSET_PATH}/{AssetDefine.MASTER_FILE_NAME}",
            LoadPath = AssetDefine.MASTER_LOAD_PATH,
        },
    ];

    /// <summary>The load path of a file below the asset folder: its last "." becomes "_".</summary>
    public static string ToLoadPath(string path)
    {
        var dot = path.LastIndexOf('.');
        return $"{path[..dot]}_{path[(dot + 1)..]}";
    }

    /// <summary>The paths that a table in short notation names, in the order of the tree.</summary>
    internal static string[] Expand(string table)
    {
        string[] paths = [.. AssetNotation.Expand(table)];
        Array.Sort(paths, CompareInTree);
        return paths;
    }

    static string[] ReadPaths()
    {
        using var stream = typeof(AssetTargetInfo).Assembly.GetManifestResourceStream("AssetTargets.txt")!;
        using var reader = new StreamReader(stream);
        return Expand(reader.ReadToEnd());
    }

    static int CompareInTree(string a, string b)
    {
        var shared = 0;
        for (var i = 0; i < a.Length && i < b.Length && a[i] == b[i]; i++)
            if (a[i] == '/') shared = i + 1;
        var aIsFile = a.IndexOf('/', shared) < 0;
        var bIsFile = b.IndexOf('/', shared) < 0;
        return aIsFile == bIsFile ? CompareNames(a, b, shared) : aIsFile ? -1 : 1;
    }

    static int CompareNames(string a, string b, int start)
    {
        int aEnd = a.IndexOf('/', start), bEnd = b.IndexOf('/', start);
        var aName = a.AsSpan(start, (aEnd < 0 ? a.Length : aEnd) - start);
        var bName = b.AsSpan(start, (bEnd < 0 ? b.Length : bEnd) - start);
        return aName.SequenceCompareTo(bName);
    }
}
