using Engine;

/// <summary>An asset manager over a small host, with frames turned by hand.</summary>
public abstract class AssetTest : IDisposable
{
    private protected AssetTest() => Driver = new(Machine, typeof(SceneCustomBase).Assembly);

    private protected TestMachine Machine { get; } = new();
    private protected Driver Driver { get; }
    private protected AssetHost Host { get; } = new();
    private protected Progress Progress { get; } = new();

    /// <summary>The answers of the player after failed downloads.</summary>
    private protected Queue<bool> Retries { get; } = new();

    /// <summary>Runs when the player is told that the disk is full.</summary>
    private protected Action? DiskFull { get; set; }

    private protected static IReadOnlyDictionary<string, int> Counter => AssetReferenceCounter.Instance.Counter;

    private protected RuntimeAssetManager Create()
    {
        var downloader = new AssetDownloader(Host.Address + "/asset", AssetHost.CatalogName, Progress, 3, 6);
        return new("data/catalog", "data/asset", new EncryptorResolver(Settings), AssetReferenceCounter.Instance,
            new RetryableDownloader(new Player(this), downloader));
    }

    /// <summary>A manager that holds the host's catalog.</summary>
    private protected RuntimeAssetManager Ready()
    {
        var manager = Create();
        Driver.Finish(manager.UpdateVersion("1"));
        return manager;
    }

    private protected string? Load(RuntimeAssetManager manager, string loadPath) => Driver.Finish(manager.LoadImmediatelyAsync<TextFile>(loadPath))?.Text;

    private protected static AssetSettings Settings => new(AssetHost.CatalogName, new('0', 48), new('k', 16), new('v', 16));

    public virtual void Dispose()
    {
        Driver.Dispose();
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    sealed class Player(AssetTest test) : IDownloadHelper
    {
        public Task<bool> ShowRetryDialog(bool isDiskFull)
        {
            if (isDiskFull) test.DiskFull!();
            return Task.FromResult(test.Retries.Dequeue());
        }
    }
}

sealed class Progress : IDownloadProgressReceiver
{
    public List<DownloadProgressData> Reports { get; } = [];
    public int Errors { get; private set; }
    public int Completed { get; private set; }

    public void OnStart(DownloadMethod method, DownloadProgressData data) => Reports.Add(data);
    public void OnProgress(DownloadProgressData data) => Reports.Add(data);
    public void OnComplete() => Completed++;
    public void OnError() => Errors++;
}
