namespace Game;

/// <summary>What the program tells the server about itself.</summary>
public sealed class AppManager
{
    static readonly PerLoop<AppManager> instance = new(() => new());

    public static AppManager Instance => instance.Value;

    public int AppVersion { get; } = Resources.Get<AppInfo>("settings/app")?.AppVersion ?? 0;

    /// <summary>The version of the downloaded files, as the login named it.</summary>
    public int AssetVersion { get; private set; }

    /// <summary>The system's description; requests carry ASCII only.</summary>
    public string OsVersion { get; } = new([.. Platform.Device.System.Where(char.IsAscii)]);

    /// <summary>What the server stores as the player's device. The machine's own name stays out of it.</summary>
    public string DeviceName => $"PC_{OsVersion}";

    public void SetAssetVersion(int version) => AssetVersion = version;

    /// <summary>Whatever is pressed now counts for nothing until it is pressed again.</summary>
    public void resetInput() => Input.Reset();
}
