namespace Engine;

/// <summary>Shows a short clip of our own that can be skipped.</summary>
sealed class ClipVideo : IRewardedVideo
{
    public event Action<VideoReport, bool>? Reported;

    bool isShowing;

    /// <summary>Off: there is no video today.</summary>
    public bool CanShow { get => field && !isShowing; set; } = true;

    public void Start() => AfterThisFrame(VideoReport.Loaded).Forget();

    public void Show()
    {
        isShowing = CanShow && ClipSheet.Play(Report);
        if (!isShowing) AfterThisFrame(VideoReport.ShowFailed).Forget();
    }

    async Task AfterThisFrame(VideoReport report)
    {
        await new Waits(default).Frame();
        Report(report, false);
    }

    void Report(VideoReport report, bool skipped)
    {
        if (report == VideoReport.Closed) isShowing = false;
        Reported?.Invoke(report, skipped);
    }
}
