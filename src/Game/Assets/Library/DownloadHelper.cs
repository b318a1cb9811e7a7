namespace Game;

/// <summary>Shows the retry dialog in front of everything, the download screen included.</summary>
public sealed class DownloadHelper : IDownloadHelper
{
    public Task<bool> ShowRetryDialog(bool isDiskFull) => isDiskFull
        ? ApiErrorHelper.ShowRetryDialog(StringDefine.ERROR_STORAGE_FULL_TITLE, StringDefine.ERROR_STORAGE_FULL_RETRY_MESSAGE)
        : ApiErrorHelper.ShowRetryDialog();
}
