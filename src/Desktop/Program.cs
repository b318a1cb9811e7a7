using System.Runtime.InteropServices;
using Desktop;

Terminal.Use();
if (args is ["--help"])
{
    Console.WriteLine(Settings.Usage);
    return 0;
}

Settings settings;
try
{
    settings = Settings.Read(args);
}
catch (FormatException e)
{
    Console.Error.WriteLine($"{e.Message}\n\n{Settings.Usage}");
    // Then it stands in the profile's file, and whoever has opened the program by a double click has no terminal.
    if (args.Length == 0) MessageBox.Show("Tovrik", $"settings.json: {e.Message}");
    return 2;
}

LogFile? log = null;
try
{
    using var hold = new ProfileHold(settings.Profile);
    Console.SetError(log = new(Path.Combine(settings.Profile, "logs"), Console.Error, DateTime.Now));
    Log.Written += static (level, line) => Terminal.Write(Console.Error, level, line);
    AppDomain.CurrentDomain.UnhandledException += static (_, failure) => Log.Error($"{failure.ExceptionObject}");
    Play(settings);
    return 0;
}
catch (Exception failure)
{
    Log.Error($"{failure}");
    var message = Trouble.Explain(failure) + (log is null ? "" : $"\n\n{log.Path}");
    // Without a display the terminal is all there is.
    Console.Error.WriteLine(message);
    MessageBox.Show("Tovrik", message);
    return 1;
}

static void Play(Settings settings)
{
    var server = settings.Server;
    for (var scene = settings.Scene; server is not null; scene = null) server = PlayAt(server, settings, scene);
}

// Returns where a developer wants to go on.
static ServerPlace? PlayAt(ServerPlace server, Settings settings, string? scene)
{
    var machine = new DesktopMachine(server.AccountIn(settings.Profile), settings.Cpu ? true : null) { IsForDevelopers = settings.IsForDevelopers };
    Log.Info($"Tovrik {machine.Device.Version} on {RuntimeInformation.OSDescription} ({RuntimeInformation.RuntimeIdentifier}).");
    using var loop = new Loop(machine, GameHost.Game);
    using var asked = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var host = server.IsBuiltIn
        ? GameHost.Start(machine, Path.Combine(settings.Profile, "server"), TimeProvider.System, settings.FirstStep)
        : GameHost.Connect(server);
    GameHost.Prepare(settings, machine);
    loop.Run(scene ?? SceneName.SPLASH);
    return settings.Choose(NetWorkManager.Instance.NextServer, NetWorkManager.Instance.IsNextStartFirst);

    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        loop.Quit();
    }
}
