/*
 * Holds one immutable reading of a download, compared by value, with a text form for logs.
 */
namespace Game;

public readonly record struct DownloadProgressData(int TotalCount, long TotalSize, int DownloadedCount, float Progress)
{
    public override string ToString() =>
        $"{nameof(TotalCount)}: {TotalCount}, {nameof(TotalSize)}: {TotalSize}, {nameof(DownloadedCount)}: {DownloadedCount}, {nameof(Progress)}: {Progress}";
}
