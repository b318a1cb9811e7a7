namespace Game;

/// <summary>One file to fetch and where to store it.</summary>
public sealed record DownloadData(DownloadMethod DownloadMethod, string Version, string StorePath, CatalogItem CatalogItem)
{
    /// <summary>Lies beside the stored files, out of sight of those who list them.</summary>
    public const string UnfinishedFolder = "/unfinished";

    /// <summary>Where the file is written before it gets its name.</summary>
    public string UnfinishedPath => StorePath.Insert(StorePath.LastIndexOf('/'), UnfinishedFolder);

    /// <summary>Does not wait for the disk: what a power cut takes away is noticed when the file is opened.</summary>
    public void Save(ReadOnlySpan<byte> file)
    {
        using (var unfinished = Platform.Files.Create(UnfinishedPath)) unfinished.Write(file);
        Platform.Files.Move(UnfinishedPath, StorePath);
    }
}
