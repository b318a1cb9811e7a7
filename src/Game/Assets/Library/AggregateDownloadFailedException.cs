namespace Game;

/// <summary>All files of one batch that are still to come.</summary>
public sealed class AggregateDownloadFailedException(IReadOnlyList<DownloadFailedException> failures)
    : Exception("ダウンロードに失敗しました。", failures.Count > 0 ? failures[0] : null)
{
    public IReadOnlyList<DownloadFailedException> AssetFileBrokenExceptions => failures;
}
