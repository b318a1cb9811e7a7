namespace Engine;

/// <summary>A machine in memory: no window, no disk, no network but the loopback. Kept over a new loop, it is a restart of the program.</summary>
public sealed class TestMachine : Machine
{
    readonly PreferenceStore preferences;
    readonly LocalStore store;

    /// <param name="contentFolders">Searched before the repository's own content.</param>
    public TestMachine(params string[] contentFolders)
    {
        ContentFolders = [.. contentFolders, .. base.ContentFolders];
        Vault = new FileVault(Disk);
        preferences = new(Disk, Vault);
        store = new(Disk, (_, _) => AskBuyer());
        Line = new DesktopHttp(Disk);
    }

    public override IReadOnlyList<string> ContentFolders { get; }

    /// <summary>The wall clock; it goes on with the frames and can be set.</summary>
    public DateTimeOffset Now { get; set; } = new(2026, 4, 1, 0, 0, 0, TimeSpan.Zero);
    public override DateTimeOffset UtcNow => Now;

    public MemoryFiles Disk { get; } = new();
    public TestVideo Video { get; } = new();
    public TestNotifier Notices { get; } = new();

    /// <summary>Addresses that the program has opened.</summary>
    public List<string> Opened { get; } = [];

    /// <summary>What the player answers in the store; a task without end keeps it silent.</summary>
    public Func<Task<StoreFailure>> AskBuyer { get; set; } = () => Task.FromResult(StoreFailure.None);

    public override IPreferenceStore Preferences => preferences;
    public override IVault Vault { get; }
    public override IFiles Files => Disk;
    public override IHttp Http => Line;

    /// <summary>What carries all requests; a test may put something before it.</summary>
    public IHttp Line { get; set; }
    public override IClipboard Clipboard { get; } = new TestClipboard();
    public override IBrowser Browser => field ??= new WebBrowser(Opened.Add);
    public override IDevice Device { get; } = new TestDevice();
    public override INotifier Notifier => Notices;
    public override IStore Store => store;
    public override IRewardedVideo RewardedVideo => Video;
    public override IReports Reports { get; } = new LogReports();

    /// <summary>For a driver that shows what it does.</summary>
    public bool DrawOnCpu { get; set; }
    public override IWindow? OpenWindow() => new DesktopWindow(Disk, DrawOnCpu);

    /// <summary>Leaves a purchase pending, as a program does that ends before its server has answered.</summary>
    public void LeavePurchase(string productId) => store.Add(productId);

    public override void Step(float seconds)
    {
        Now += TimeSpan.FromSeconds(seconds);
        Video.Step();
        preferences.Save();
    }

    sealed class TestClipboard : IClipboard
    {
        public string Text { get; set; } = "";
    }

    sealed class TestDevice : IDevice
    {
        public string Model => "PC";
        public string System => "Test";
        public string Version => "1.0.0";
        public bool KeepAwake { get; set; }
        public void Quit() => Loop.Current.Quit();
    }
}
