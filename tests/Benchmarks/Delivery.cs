/*
 * Runs the game's host and a driven game in one process, over a temporary profile folder, for the
 * benchmarks that need real content. The constructor starts both, logs in, sets the content
 * version and then reads the catalog into Items. Files are fetched only when Download is called.
 * Dispose ends both and deletes the folder.
 */
using Desktop;

namespace Benchmarks;

/// <summary>The real content, served to the game from this very process.</summary>
sealed class Delivery : IDisposable
{
    static readonly string Content = Path.Combine(ContentStore.FindFolders()[^1], "..");

    readonly DirectoryInfo profile = Directory.CreateTempSubdirectory("delivery");
    readonly GameHost host;
    /// <summary>
    /// Has to hold a bare whole number: Login parses it, while UpdateVersion and Address use the
    /// text as it stands.
    /// </summary>
    readonly string version = File.ReadAllText(Path.Combine(Content, "host", "version.txt"));

    public Delivery()
    {
        Machine = new DesktopMachine(profile.FullName);
        Driver = new(Machine, GameHost.Game);
        host = GameHost.Start(Machine, profile.FullName, TimeProvider.System);
        Login();
        Driver.Finish(Assets.UpdateVersion(version));
        // Files already downloaded are included, so Items stays the full list whatever the profile
        // holds.
        Items = Driver.Finish(Assets.GetAllCatalogItemsAsync(includeDownloadedFile: true, CancellationToken.None));
    }

    public Machine Machine { get; }
    public Driver Driver { get; }
    public CatalogItem[] Items { get; }
    /// <summary>
    /// Filtered anew on each enumeration; the extension has to be in lower case to match.
    /// </summary>
    public IEnumerable<CatalogItem> Pictures => Items.Where(item => Path.GetExtension(item.AssetPath) is ".png" or ".jpg");

    /// <summary>
    /// Creates the folder if it is missing and leaves an existing one as it is, contents included.
    /// </summary>
    public string Folder(string name) => Directory.CreateDirectory(Path.Combine(profile.FullName, name)).FullName;

    public static IAssetManager Assets => AssetManager.GetAssetManager();

    /// <summary>Begins with nothing open.</summary>
    public void Login() => AssetManager.Instance.Initialize(static () => new Silence(), ServerConnection.Current.Address, int.Parse(version));

    /// <summary>Fetches everything.</summary>
    public void Download() => Driver.Finish(Assets.DownloadCatalogItemsAsync(Items), atMost: 600);

    public string Address(CatalogItem item) => $"{ServerConnection.Current.Address}/asset/{version}/Android/{RuntimeConst.EncryptedAssetDirectoryName}/{item.FileName}";

    /// <summary>The picture or text as it was before it was packed.</summary>
    public static byte[] Source(CatalogItem item) => File.ReadAllBytes(Path.Combine(Content, item.AssetPath));

    /// <summary>
    /// The folder goes last, because the driver's machine and the host were both given it to work
    /// in.
    /// </summary>
    public void Dispose()
    {
        Driver.Dispose();
        host.Dispose();
        profile.Delete(recursive: true);
    }

    /// <summary>
    /// Drops each report, OnError included, so a failed download doesn't show itself here.
    /// </summary>
    sealed class Silence : IDownloadProgressReceiver
    {
        public void OnStart(DownloadMethod method, DownloadProgressData data) { }
        public void OnProgress(DownloadProgressData data) { }
        public void OnComplete() { }
        public void OnError() { }
    }
}
