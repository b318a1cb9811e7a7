using static SDL.SDL3;

namespace Engine;

/// <summary>The player's own computer.</summary>
/// <param name="profile">The folder of all that is kept for the player.</param>
/// <param name="drawOnCpu">Leaves the graphics card alone; null: where there is none.</param>
public sealed class DesktopMachine(string profile, bool? drawOnCpu = null) : Machine
{
    readonly DesktopNotifier notifier = new();
    PreferenceStore? preferences;

    public override IPreferenceStore Preferences => preferences ??= new(Files, Vault);
    public override IVault Vault => field ??= new FileVault(Files);
    public override IFiles Files { get; } = new DesktopFiles(profile);
    public override IHttp Http => field ??= new DesktopHttp(Files);
    public override IClipboard Clipboard { get; } = new DesktopClipboard();
    public override IBrowser Browser { get; } = new WebBrowser(static address => SDL_OpenURL(address));
    public override IDevice Device { get; } = new DesktopDevice();
    public override INotifier Notifier => notifier;
    public override IStore Store => field ??= new LocalStore(Files, (product, yen) => StoreSheet.Ask(product, yen, new(Preferences, () => UtcNow)));
    public override IRewardedVideo RewardedVideo { get; } = new ClipVideo();
    public override IReports Reports { get; } = new LogReports();

    public override IWindow? OpenWindow() => new DesktopWindow(Files, drawOnCpu);

    internal override Speaker? OpenSpeaker() => Speaker.Open();

    public override void Step(float seconds)
    {
        notifier.Step();
        preferences?.Save();
    }

    sealed class DesktopClipboard : IClipboard
    {
        public string Text
        {
            get => SDL_GetClipboardText() ?? "";
            set => SDL_SetClipboardText(value);
        }
    }
}
