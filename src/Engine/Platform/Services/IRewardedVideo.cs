namespace Engine;

public enum VideoReport { Loaded, LoadFailed, ShowFailed, Started, Clicked, Finished, Closed }

public interface IRewardedVideo
{
    void Start();
    /// <summary>Off: there is no video today, for trying that out.</summary>
    bool CanShow { get; set; }
    /// <summary>Report and, for <see cref="VideoReport.Finished"/>, whether it was skipped.</summary>
    event Action<VideoReport, bool>? Reported;
    void Show();
}
