namespace Engine;

/// <summary>The services of the machine the program runs on.</summary>
public static class Platform
{
    public static IPreferenceStore Preferences => Loop.Current.Machine.Preferences;
    public static IVault Vault => Loop.Current.Machine.Vault;
    public static IFiles Files => Loop.Current.Machine.Files;
    public static IHttp Http => Loop.Current.Machine.Http;
    public static IClipboard Clipboard => Loop.Current.Machine.Clipboard;
    public static IBrowser Browser => Loop.Current.Machine.Browser;
    public static IDevice Device => Loop.Current.Machine.Device;
    public static INotifier Notifier => Loop.Current.Machine.Notifier;
    public static IStore Store => Loop.Current.Machine.Store;
    public static IRewardedVideo RewardedVideo => Loop.Current.Machine.RewardedVideo;
    public static IReports Reports => Loop.Current.Machine.Reports;
}
