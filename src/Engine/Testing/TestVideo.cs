namespace Engine;

/// <summary>A video that runs through in a few frames.</summary>
public sealed class TestVideo : IRewardedVideo
{
    readonly Queue<(VideoReport Report, bool Skipped)> coming = new();

    public event Action<VideoReport, bool>? Reported;

    public bool CanShow { get; set; } = true;

    /// <summary>The player leaves the next video before its end.</summary>
    public bool Skip { get; set; }

    public void Start() => Tell(VideoReport.Loaded);

    public void Show()
    {
        if (!CanShow)
        {
            Tell(VideoReport.ShowFailed);
            return;
        }
        Tell(VideoReport.Started);
        Tell(VideoReport.Finished, Skip);
        Tell(VideoReport.Closed);
    }

    /// <summary>One report a frame.</summary>
    internal void Step()
    {
        if (coming.TryDequeue(out var next)) Reported?.Invoke(next.Report, next.Skipped);
    }

    void Tell(VideoReport report, bool skipped = false) => coming.Enqueue((report, skipped));
}
