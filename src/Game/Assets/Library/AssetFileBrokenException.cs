namespace Game;

/// <summary>A stored file that is not what the catalog says.</summary>
public sealed class AssetFileBrokenException(string message, string storePath, CatalogItem catalogItem, Exception? inner = null)
    : Exception($"Message:{message}, StorePath:{storePath}, LoadPath:{catalogItem.LoadPath}", inner)
{
    public string StorePath => storePath;
    public CatalogItem CatalogItem => catalogItem;
}

/// <summary>All broken files of one request.</summary>
public sealed class AggregateFileBrokenException(IReadOnlyList<AssetFileBrokenException> brokenFiles)
    : Exception("アセットファイルが壊れていました。該当ファイルは削除しました。", brokenFiles[0])
{
    public IReadOnlyList<AssetFileBrokenException> AssetFileBrokenExceptions => brokenFiles;
}
