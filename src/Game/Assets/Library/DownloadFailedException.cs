namespace Game;

/// <summary>A file that could not be fetched.</summary>
public sealed class DownloadFailedException(string url, string message, DownloadData? downloadData = null, Exception? inner = null)
    : Exception(message, inner)
{
    public string Url => url;
    public DownloadData? DownloadData => downloadData;
}
