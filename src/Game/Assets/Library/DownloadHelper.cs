namespace Game;

/// <summary>Shows the retry dialog in front of everything, the download screen included.</summary>
public sealed class DownloadHelper : IDownloadHelper
{
    public Task<bool> ShowRetryDialog() => ApiErrorHelper.ShowRetryDialog();
}
