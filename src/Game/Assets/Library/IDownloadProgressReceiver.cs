namespace Game;

/// <summary>Shows how far a download has come. Told on the main thread, at most once a frame.</summary>
public interface IDownloadProgressReceiver
{
    void OnStart(DownloadMethod method, DownloadProgressData data);
    void OnProgress(DownloadProgressData data);
    void OnComplete();
    void OnError();
}
