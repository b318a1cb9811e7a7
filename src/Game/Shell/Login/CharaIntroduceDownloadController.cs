namespace Game;

/// <summary>Shows how far the download is, while the cast introduces itself.</summary>
public sealed class CharaIntroduceDownloadController : LoadingBase, IDownloadProgressReceiver
{
    const float NextSeconds = 10;
    const float FadeTime = 0.5f;

    [Wired] Slider progressBar = null!;
    [Wired] Text percentText = null!;
    [Wired] Text countText = null!;
    [Wired] CharaIntroducePage[] pages = null!;

    bool isRunning;

    public void OnStart(DownloadMethod method, DownloadProgressData data) => OnProgress(data);

    public void OnProgress(DownloadProgressData data)
    {
        progressBar.Value = data.Progress;
        percentText.Value = $"{(int)(data.Progress * 100)}%";
        countText.Value = $"{data.DownloadedCount}/{data.TotalCount}";
    }

    public void OnComplete() { }

    public void OnError() { }

    protected override void Open()
    {
        if (isRunning) return;
        isRunning = true;
        Introduce().Forget();
    }

    /// <summary>Each character in turn, for ten seconds or until a tap.</summary>
    async Task Introduce()
    {
        var cast = CharaIntroduction.ReadAll();
        if (cast.Count == 0) return;
        var (shown, next) = (pages[0], pages[1]);
        shown.Show(cast[0]);
        next.Node.Alpha = 0;
        for (var i = 1; ; i++)
        {
            var end = Time.Now + NextSeconds;
            await Wait.Until(() => Time.Now >= end || Input.Pressed && Node.IsShown);
            next.Show(cast[i % cast.Count]);
            next.Node.ToFront();
            next.Node.Alpha = 0;
            await Wait.For(next.Node.FadeTo(1, FadeTime));
            (shown, next) = (next, shown);
        }
    }
}
