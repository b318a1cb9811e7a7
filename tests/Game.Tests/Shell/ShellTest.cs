using Engine;

/// <summary>The running game on a machine in memory, with a scripted server.</summary>
public abstract class ShellTest : IDisposable
{
    private protected ShellTest()
    {
        Driver = new(Machine, Desktop.GameHost.Game);
        ServerConnection.Current = new(ScriptedServer.Address, new('k', 32));
        NetWorkManager.Instance.Transport = Server;
    }

    private protected TestMachine Machine { get; } = new();
    private protected ScriptedServer Server { get; } = new();
    private protected Driver Driver { get; }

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
        GC.SuppressFinalize(this);
    }
}
