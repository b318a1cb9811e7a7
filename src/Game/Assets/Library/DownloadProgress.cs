namespace Game;

/// <summary>Counts the bytes of a batch while several threads fetch its files.</summary>
sealed class DownloadProgress(IReadOnlyList<DownloadData> batch)
{
    long received;
    int downloadedCount;

    public int TotalCount { get; } = batch.Count;
    public long TotalSize { get; } = batch.Sum(data => data.CatalogItem.Size);

    public DownloadProgressData Now => new(TotalCount, TotalSize, Volatile.Read(ref downloadedCount),
        TotalSize == 0 ? 0 : (float)((double)Interlocked.Read(ref received) / TotalSize));

    public Share Begin(CatalogItem item) => new(this, item.Size);

    /// <summary>The part of one file. A new attempt begins at nothing again, so the whole may go back.</summary>
    internal sealed class Share(DownloadProgress? whole = null, long size = 0)
    {
        long counted;

        public void Receive(long bytesOfThisAttempt)
        {
            if (whole is null) return;
            var now = Math.Min(bytesOfThisAttempt, size);
            Interlocked.Add(ref whole.received, now - Interlocked.Exchange(ref counted, now));
        }

        public void Complete()
        {
            Receive(size);
            if (whole is not null) Interlocked.Increment(ref whole.downloadedCount);
        }
    }
}
