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
    // Whoever has opened the program by a double click has no terminal. Without options, what is wrong stands in the profile's file.
    if (Console.IsErrorRedirected) MessageBox.Show("Tovrik", args.Length == 0 ? $"settings.json: {e.Message}" : e.Message);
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
    var message = Trouble.Explain(failure);
    // Before there is a log, it is the profile's folder that cannot be used.
    if (failure is not ProfileInUseException) message += $"\n\n{log?.Path ?? settings.Profile}";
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
