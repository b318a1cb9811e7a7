namespace Engine;

/// <summary>One form of each service: the desktop's, or one for tests.</summary>
public abstract class Machine
{
    public abstract IPreferenceStore Preferences { get; }
    public abstract IVault Vault { get; }
    public abstract IFiles Files { get; }
    public abstract IHttp Http { get; }
    public abstract IClipboard Clipboard { get; }
    public abstract IBrowser Browser { get; }
    public abstract IDevice Device { get; }
    public abstract INotifier Notifier { get; }
    public abstract IStore Store { get; }
    public abstract IRewardedVideo RewardedVideo { get; }
    public abstract IReports Reports { get; }

    /// <summary>The debug panel opens.</summary>
    public bool IsForDevelopers { get; init; } = true;

    /// <summary>Where the built-in content lies; the first folder that has a name gives it.</summary>
    public virtual IReadOnlyList<string> ContentFolders => ContentStore.FindFolders();

    /// <summary>Null: frames are turned without being shown.</summary>
    public virtual IWindow? OpenWindow() => null;

    /// <summary>Null: sounds run in silence and end on time.</summary>
    internal virtual Speaker? OpenSpeaker() => null;

    /// <summary>Runs once a frame, also while minimised, and once after the last: saves what has changed, shows notices that are due.</summary>
    public virtual void Step(float seconds) { }

    /// <summary>The wall clock.</summary>
    public virtual DateTimeOffset UtcNow => TimeProvider.System.GetUtcNow();
}
