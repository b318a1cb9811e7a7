/*
 * Wraps another downloader and repeats a failed call for as long as the player agrees. A refusal
 * sets hasGivenUp, which is not reset, so later calls on the same instance end in
 * OperationCanceledException without reaching the inner downloader. Exceptions other than the
 * download failures pass through without a dialog.
 */
namespace Game;

/// <summary>Puts the player in charge when a download fails: try the rest again, or leave for the title.</summary>
public sealed class RetryableDownloader(IDownloadHelper downloadHelper, IDownloader downloader) : IDownloader
{
    bool hasGivenUp;

    public async Task DownloadAndStoreCatalogItems(IReadOnlyList<DownloadData> downloadData, CancellationToken abort)
    {
        // Remembered so that the finally block restores the earlier setting instead of just
        // switching it off.
        var keptAwake = Platform.Device.KeepAwake;
        Platform.Device.KeepAwake = true;
        try
        {
            while (true)
            {
                // Checked before each attempt, since another call may have met the refusal in the
                // meantime.
                IfGivenUp();
                try
                {
                    await downloader.DownloadAndStoreCatalogItems(downloadData, abort);
                    return;
                }
                catch (AggregateDownloadFailedException failure)
                {
                    // Only the failed files go into the next round: if 2 of 10 fail, those 2 are
                    // fetched again, and the disk is checked for their size alone.
                    downloadData = [.. failure.AssetFileBrokenExceptions.Select(file => file.DownloadData!)];
                    await AskToRetry(isDiskFull: !DiskSpace.HasRoomFor(downloadData.Select(file => file.CatalogItem)));
                }
            }
        }
        finally
        {
            Platform.Device.KeepAwake = keptAwake;
        }
    }

    public async Task<byte[]> DownloadCatalog(string version, CancellationToken abort)
    {
        while (true)
        {
            IfGivenUp();
            try
            {
                return await downloader.DownloadCatalog(version, abort);
            }
            catch (DownloadFailedException)
            {
                await AskToRetry(isDiskFull: false);
            }
        }
    }

    async Task AskToRetry(bool isDiskFull)
    {
        hasGivenUp = !await downloadHelper.ShowRetryDialog(isDiskFull);
        IfGivenUp();
    }

    /// <summary>Whoever asks after the player has left ends quietly, until the next login makes a new downloader.</summary>
    void IfGivenUp()
    {
        if (hasGivenUp) throw new OperationCanceledException();
    }
}
