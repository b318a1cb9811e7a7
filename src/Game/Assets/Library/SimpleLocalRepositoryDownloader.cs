/*
 * Stands in for a network download by copying published files from a local folder into the store.
 * Files are copied one by one on the calling thread, each checked against its catalog item before
 * it is saved, and the loop yields a frame whenever its time is used up.
 */
using System.Diagnostics;

namespace Game;

/// <summary>Takes catalog and files from a published folder on this computer, and copies as many in a frame as fit into it.</summary>
public sealed class SimpleLocalRepositoryDownloader(
    string repositoryUploadDirectory, string catalogFileName, IDownloadProgressReceiver progressReceiver) : IDownloader
{
    const double FrameSeconds = 0.012;

    /// <summary>The folder holds one version, whichever is asked for.</summary>
    public async Task<byte[]> DownloadCatalog(string version, CancellationToken abort)
    {
        using var work = Loop.Work();
        return await File.ReadAllBytesAsync(Path.Combine(repositoryUploadDirectory, catalogFileName), abort);
    }

    public async Task DownloadAndStoreCatalogItems(IReadOnlyList<DownloadData> downloadData, CancellationToken abort)
    {
        var waits = new Waits(abort);
        var progress = new DownloadProgress(downloadData);
        // Reads the first entry, so the list must not be empty.
        progressReceiver.OnStart(downloadData[0].DownloadMethod, progress.Now);
        var watch = Stopwatch.StartNew();
        foreach (var data in downloadData)
        {
            Copy(data);
            progress.Begin(data.CatalogItem).Complete();
            // At 5 ms a file, the third brings the time to 15 ms, past the 12 ms limit: progress
            // is reported and a frame passes. The last file reports too, however little time was
            // used.
            if (watch.Elapsed.TotalSeconds < FrameSeconds && progress.Now.DownloadedCount < progress.TotalCount) continue;
            progressReceiver.OnProgress(progress.Now);
            await waits.Frame();
            watch.Restart();
        }
        progressReceiver.OnComplete();
    }

    void Copy(DownloadData data)
    {
        var file = Path.Combine(repositoryUploadDirectory, RuntimeConst.EncryptedAssetDirectoryName, data.CatalogItem.FileName);
        var bytes = File.ReadAllBytes(file);
        // Checked before saving, so a faulty file is not stored.
        if (data.CatalogItem.FaultOf(bytes) is { } fault) throw new DownloadFailedException(file, $"{file}: {fault}", data);
        data.Save(bytes);
    }
}
