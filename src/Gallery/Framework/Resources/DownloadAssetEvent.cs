namespace Gallery;

/// <summary>What the download of a list tells. Any of it may be left out.</summary>
public sealed class DownloadAssetEvent
{
    public enum NotifyType { DownloadStart, Complete, DownloadOne }

    public enum ErrorType { DiskSizeShortage, DownloadError }

    /// <summary>Of one file, 0 to 1.</summary>
    public Action<AssetData, float>? OnProgress { get; init; }
    public Action<NotifyType, AssetData?, ArgsDownload?>? OnNotify { get; init; }

    /// <summary>True: the download waits until it is resumed or cancelled. False: it ends at once.</summary>
    public Func<ErrorType, AssetData?, ArgsDiskSizeShortage?, bool>? OnError { get; init; }

    public sealed record ArgsDownload(int DownloadCount, int TotalCount);

    public sealed record ArgsDiskSizeShortage(long FreeSize, long NeedTotalSize);
}
