/*
 * Separates fetching from its callers, so that RetryableDownloader can wrap another downloader
 * unnoticed.
 */
namespace Game;

/// <summary>Fetches catalogs and asset files.</summary>
public interface IDownloader
{
    Task DownloadAndStoreCatalogItems(IReadOnlyList<DownloadData> downloadData, CancellationToken abort);
    Task<byte[]> DownloadCatalog(string version, CancellationToken abort);
}
