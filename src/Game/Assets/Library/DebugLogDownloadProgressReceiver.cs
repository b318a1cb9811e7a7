/*
 * Wraps a receiver and writes each call to the debug log before passing it on with the same
 * arguments, so the entry comes first even if the receiver throws. When and how often it is told
 * is up to the caller.
 */
namespace Game;

/// <summary>Writes into the log what another receiver is told.</summary>
sealed class DebugLogDownloadProgressReceiver(IDownloadProgressReceiver receiver) : IDownloadProgressReceiver
{
    public void OnStart(DownloadMethod method, DownloadProgressData data)
    {
        Write($"OnStart: {method}, {data}");
        receiver.OnStart(method, data);
    }

    public void OnProgress(DownloadProgressData data)
    {
        Write($"OnProgress: {data}");
        receiver.OnProgress(data);
    }

    public void OnComplete()
    {
        Write("OnComplete");
        receiver.OnComplete();
    }

    public void OnError()
    {
        Write("OnError");
        receiver.OnError();
    }

    static void Write(string text) => UtilDebug.Log($"[{nameof(DebugLogDownloadProgressReceiver)}] {text}");
}
