namespace App;

/// <summary>Plays rewarded videos, one at a time, while the music stands still.</summary>
public sealed class RewardAdManager
{
    static readonly PerLoop<RewardAdManager> instance = new(() => new());

    Action<bool>? successCallback;
    Action? failedCallback;
    bool isShowing;
    bool isSkipped;

    public static RewardAdManager Instance => instance.Value;

    public void Initialize()
    {
        Platform.RewardedVideo.Reported += OnReport;
        Platform.RewardedVideo.Start();
    }

    /// <summary>Calls back once: with the video's skipped flag when it has been closed, or that there was none.</summary>
    public void OnShowAd(Action<bool>? success, Action? failed)
    {
        if (isShowing || !Platform.RewardedVideo.CanShow)
        {
            failed?.Invoke();
            return;
        }
        (successCallback, failedCallback, isShowing, isSkipped) = (success, failed, true, false);
        SoundManager.Instance.PauseBGM();
        Platform.RewardedVideo.Show();
    }

    public void Destroy() => Platform.RewardedVideo.Reported -= OnReport;

    void OnReport(VideoReport report, bool skipped)
    {
        if (report == VideoReport.Finished) isSkipped = skipped;
        else if (report is VideoReport.Closed or VideoReport.ShowFailed && isShowing) End(report == VideoReport.Closed);
    }

    void End(bool isClosed)
    {
        // The callbacks are taken out first: they may ask for the next video.
        var (success, failed) = (successCallback, failedCallback);
        (successCallback, failedCallback, isShowing) = (null, null, false);
        SoundManager.Instance.ResumeBGM();
        if (isClosed) success?.Invoke(isSkipped);
        else failed?.Invoke();
    }
}
