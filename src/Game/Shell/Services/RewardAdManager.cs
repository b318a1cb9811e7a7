namespace Game;

/// <summary>Plays rewarded videos, one at a time, while the music stands still.</summary>
public sealed class RewardAdManager
{
    static readonly PerLoop<RewardAdManager> instance = new(() => new());

    TaskCompletionSource<bool>? showing;

    public static RewardAdManager Instance => instance.Value;

    public void Initialize()
    {
        Platform.RewardedVideo.Reported += OnReport;
        Platform.RewardedVideo.Start();
    }

    /// <summary>
    /// Shows a video to its end, or until the player skips it: both count. False when there is none; the player has been
    /// told of that.
    /// </summary>
    public async Task<bool> Watch()
    {
        if (await Show()) return true;
        await DialogManager.Instance.ShowCommonDialog(StringDefine.Ad.DIALOG_TITLE_AD_PLAY_ERROR, StringDefine.Ad.DIALOG_MESSAGE_AD_PLAY_ERROR);
        return false;
    }

    public void Destroy() => Platform.RewardedVideo.Reported -= OnReport;

    async Task<bool> Show()
    {
        if (showing is not null || !Platform.RewardedVideo.CanShow) return false;
        var closed = showing = new(TaskCreationOptions.RunContinuationsAsynchronously);
        SoundManager.Instance.PauseBGM();
        Platform.RewardedVideo.Show();
        return await closed.Task;
    }

    void OnReport(VideoReport report, bool skipped)
    {
        if (showing is not { } closed || report is not (VideoReport.Closed or VideoReport.ShowFailed)) return;
        showing = null;
        SoundManager.Instance.ResumeBGM();
        closed.SetResult(report == VideoReport.Closed);
    }
}
