namespace Game;

/// <summary>How a download was asked for.</summary>
public enum DownloadMethod { Wait = 0, Immediately = 1, DownloadCatalogItems = 2 }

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

public readonly record struct DownloadProgressData(int TotalCount, long TotalSize, int DownloadedCount, float Progress);

/// <summary>Shows how far a download has come. Told on the main thread, at most once a frame.</summary>
public interface IDownloadProgressReceiver
{
    void OnStart(DownloadMethod method, DownloadProgressData data);
    void OnProgress(DownloadProgressData data);
    void OnComplete();
    void OnError();
}

/// <summary>Fetches catalogs and asset files.</summary>
public interface IDownloader
{
    Task DownloadAndStoreCatalogItems(IReadOnlyList<DownloadData> downloadData, CancellationToken abort);
    Task<byte[]> DownloadCatalog(string version, CancellationToken abort);
}

/// <summary>Asks the player what to do after a failed download.</summary>
public interface IDownloadHelper
{
    /// <summary>True: try again.</summary>
    /// <param name="isDiskFull">The network is not to blame.</param>
    Task<bool> ShowRetryDialog(bool isDiskFull);
}

/// <summary>A file that could not be fetched.</summary>
public sealed class DownloadFailedException(string url, string message, DownloadData? downloadData = null, Exception? inner = null)
    : Exception(message, inner)
{
    public string Url => url;
    public DownloadData? DownloadData => downloadData;
}

/// <summary>All files of one batch that are still to come.</summary>
public sealed class AggregateDownloadFailedException(IReadOnlyList<DownloadFailedException> failures)
    : Exception("ダウンロードに失敗しました。", failures.Count > 0 ? failures[0] : null)
{
    public IReadOnlyList<DownloadFailedException> AssetFileBrokenExceptions => failures;
}
