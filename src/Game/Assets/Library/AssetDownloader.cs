/*
 * Downloads the catalog and the files it lists, retrying each and checking the reply before
 * anything is saved. A batch runs on the thread pool: Store fetches and saves one file and turns
 * any failure into a result, while ReportUntil passes the shared progress on to the receiver. Once
 * all transfers have ended, the batch finishes with completion, an aggregate exception or the
 * caller's cancellation.
 */
namespace Game;

/// <summary>What sets one download host apart from another.</summary>
public sealed record AssetDownloaderOptions
{
    /// <summary>A folder between the version and the files; empty for none.</summary>
    public string PlatformFolder { get; init; } = "Android";

    /// <summary>Seconds without a byte after which an attempt has failed.</summary>
    public float Timeout { get; init; } = 30;

    /// <summary>The first file that fails for good ends the batch.</summary>
    public bool StopAtFirstFailure { get; init; } = true;
}

/// <summary>Fetches files side by side, each with several attempts, and checks them before they get their final name.</summary>
public sealed class AssetDownloader(
    string downloadRootUrl, string catalogFileName, IDownloadProgressReceiver progressReceiver, int maxRetryNumber, int parallelDownloadNumber,
    AssetDownloaderOptions? options = null) : IDownloader
{
    /// <summary>
    /// The initializer reads the constructor parameter, while methods see this field, which is
    /// never null.
    /// </summary>
    readonly AssetDownloaderOptions options = options ?? new();

    public async Task<byte[]> DownloadCatalog(string version, CancellationToken abort)
    {
        var url = Url(version, catalogFileName);
        using var work = Loop.Work();
        // No catalog item is known yet, so neither size nor content is checked, only outcome and
        // HTTP status. The new share belongs to no batch, so no progress is reported.
        return await Task.Run(() => Fetch(url, null, null, new(), abort), abort);
    }

    public async Task DownloadAndStoreCatalogItems(IReadOnlyList<DownloadData> downloadData, CancellationToken abort)
    {
        // An empty batch ends without a single call to the receiver, and downloadData[0] below
        // relies on this.
        if (downloadData.Count == 0) return;

        // Cancelled by the caller or by the first final failure; kept apart from abort so that the
        // two can be told apart afterwards.
        using var batch = CancellationTokenSource.CreateLinkedTokenSource(abort);
        var progress = new DownloadProgress(downloadData);
        progressReceiver.OnStart(downloadData[0].DownloadMethod, progress.Now);

        using var work = Loop.Work();
        var results = new DownloadFailedException?[downloadData.Count];
        // Each transfer writes only its own slot, so the array needs no lock. The loop's own token
        // is ignored: after a cancellation the remaining files still pass through Store, fail at
        // once and are listed as failures.
        var transfers = Task.Run(() => Parallel.ForAsync(0, results.Length, new ParallelOptions { MaxDegreeOfParallelism = parallelDownloadNumber },
            async (i, _) => results[i] = await Store(downloadData[i], progress, batch)));
        await ReportUntil(transfers, progress);
        // ReportUntil only watches for completion, so an exception from the loop itself surfaces
        // here.
        await transfers;

        var failures = results.OfType<DownloadFailedException>().ToArray();
        // Must come before the failures are looked at: a cancelled batch has them too, but the
        // caller should get the cancellation, without OnError.
        abort.ThrowIfCancellationRequested();
        if (failures.Length > 0)
        {
            Log.Warning($"ダウンロードに失敗しました。 {failures.Length} / {downloadData.Count}: {failures[0].Message}");
            progressReceiver.OnError();
            throw new AggregateDownloadFailedException(failures);
        }
        // The reporting loop may end before it tells the last change, so the full totals are sent
        // once more before completion.
        progressReceiver.OnProgress(new(progress.TotalCount, progress.TotalSize, progress.TotalCount, 1));
        progressReceiver.OnComplete();
    }

    /// <summary>
    /// Reports at most once a frame and only when something changed, however often the transfers
    /// receive bytes. The receiver is called from here and not from the transfers.
    /// </summary>
    async Task ReportUntil(Task transfers, DownloadProgress progress)
    {
        var waits = new Waits(CancellationToken.None);
        var told = progress.Now;
        while (!transfers.IsCompleted)
        {
            await Task.WhenAny(transfers, waits.Frame());
            if (progress.Now == told) continue;
            told = progress.Now;
            progressReceiver.OnProgress(told);
        }
    }

    /// <summary>Stores one file; answers what failed, or null.</summary>
    async Task<DownloadFailedException?> Store(DownloadData data, DownloadProgress progress, CancellationTokenSource batch)
    {
        var url = Url(data.Version, RuntimeConst.EncryptedAssetDirectoryName + "/" + data.CatalogItem.FileName);
        var share = progress.Begin(data.CatalogItem);
        try
        {
            var bytes = await Fetch(url, data, data.CatalogItem, share, batch.Token);
            // Only checked bytes get this far. If saving throws, the file counts as failed like
            // one that didn't arrive, and its share isn't completed.
            data.Save(bytes);
            share.Complete();
            return null;
        }
        catch (Exception failure)
        {
            // Stops the transfers still running; the check spares a second cancel when they fail
            // in turn.
            if (options.StopAtFirstFailure && !batch.IsCancellationRequested) await batch.CancelAsync();
            return failure as DownloadFailedException ?? new(url, failure.Message, data, failure);
        }
    }

    /// <summary>
    /// Repeats the request at once, without a pause, until a reply has no fault. Cancellation is
    /// checked before the first and after each request, so it is never mistaken for a fault and
    /// retried.
    /// </summary>
    async Task<byte[]> Fetch(
        string url, DownloadData? data, CatalogItem? expected, DownloadProgress.Share share, CancellationToken abort)
    {
        abort.ThrowIfCancellationRequested();
        for (var attempt = 0; ; attempt++)
        {
            var reply = await Platform.Http.Send(new(url)
            {
                Limit = options.Timeout,
                LimitIsIdle = true,
                MaxBytes = expected?.Size ?? long.MaxValue,
                Received = share.Receive,
            }, abort);
            abort.ThrowIfCancellationRequested();

            var fault = Fault(reply, expected);
            if (fault is null) return reply.Body;
            // Counts retries, not requests: with a maximum of 3, attempts 0 to 3 run, four
            // requests in all, and the last one's fault is thrown.
            if (attempt >= maxRetryNumber)
                throw new DownloadFailedException(url,
                    $"ファイルのダウンロードでエラーが発生しました。リトライ上限に達したためダウンロードを中断します。 Url:{url}, リトライ上限{maxRetryNumber}, ErrorMessage:{fault}", data);
            Log.Warning($"ファイルのダウンロードでエラーが発生しました。リトライします。 Url:{url}, リトライカウント:{attempt}, ErrorMessage:{fault}");
        }
    }

    /// <summary>
    /// Null means the reply is good. The body is judged last, and only if a catalog item is given
    /// to judge it by.
    /// </summary>
    static string? Fault(HttpReply reply, CatalogItem? expected)
    {
        if (reply.Outcome != HttpOutcome.Reply) return reply.Outcome.ToString();
        if (reply.Status is < 200 or > 299) return $"HTTP {reply.Status}";
        return expected?.FaultOf(reply.Body);
    }

    /// <summary>
    /// Root "r", version "7" and file "f" give "r/7/Android/f?v=7" by default, or "r/7/f?v=7" with
    /// an empty platform folder.
    /// </summary>
    string Url(string version, string file)
    {
        var folder = options.PlatformFolder.Length > 0 ? options.PlatformFolder + "/" : "";
        return $"{downloadRootUrl}/{version}/{folder}{file}?v={version}";
    }
}
