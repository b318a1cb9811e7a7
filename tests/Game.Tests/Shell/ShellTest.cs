using Engine;

/// <summary>The running game on a machine in memory, with a scripted server.</summary>
public abstract class ShellTest : IDisposable
{
    private protected ShellTest()
    {
        Driver = new(Machine, Desktop.GameHost.Game);
        ServerConnection.Current = new(ScriptedServer.Address, new('k', 32));
        NetWorkManager.Instance.Transport = Server;
        Log.Written += Note;
    }

    private protected TestMachine Machine { get; } = new();
    private protected ScriptedServer Server { get; } = new();
    private protected Driver Driver { get; }

    /// <summary>What the log calls an error. Most tests have no pictures, so these may be missing.</summary>
    private protected List<string> Errors { get; } = [];

    private protected static DialogManager Dialogs => DialogManager.Instance;

    /// <summary>The name of the screen that the player sees, once it has started.</summary>
    private protected static string? Screen =>
        Scenes.AllOf<SceneCustomBase>().FirstOrDefault(main => main is not SystemMain && main.IsInitialize)?.GetSceneName();

    /// <summary>Opens a screen and waits until it has started.</summary>
    private protected void Open(string scene)
    {
        Driver.Start(scene);
        Reach(scene);
    }

    private protected void Reach(string scene) => Driver.Until(() => Screen == scene);

    public virtual void Dispose()
    {
        Driver.Dispose();
        Log.Written -= Note;
        GC.SuppressFinalize(this);
    }

    void Note(LogLevel level, string line)
    {
        if (level == LogLevel.Error && !line.Contains(nameof(NullAssetException))) Errors.Add(line);
    }
}
