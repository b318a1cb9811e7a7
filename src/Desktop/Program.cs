using System.Runtime.InteropServices;
using Desktop;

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
    return 2;
}

LogFile? log = null;
try
{
    using var hold = new ProfileHold(settings.Profile);
    Console.SetError(log = new(Path.Combine(settings.Profile, "logs"), Console.Error, DateTime.Now));
    Log.Written += static (level, line) => Console.Error.WriteLine($"{level}: {line}");
    AppDomain.CurrentDomain.UnhandledException += static (_, failure) => Log.Error($"{failure.ExceptionObject}");
    Play(settings);
    return 0;
}
catch (Exception failure)
{
    Log.Error($"{failure}");
    MessageBox.Show("Tovrik", Trouble.Explain(failure) + (log is null ? "" : $"\n\n{log.Path}"));
    return 1;
}

static void Play(Settings settings)
{
    var machine = new DesktopMachine(settings.Account, settings.Cpu ? true : null) { IsForDevelopers = settings.IsForDevelopers };
    Log.Info($"Tovrik {machine.Device.Version} on {RuntimeInformation.OSDescription} ({RuntimeInformation.RuntimeIdentifier}).");
    using var loop = new Loop(machine, GameHost.Game);
    using var asked = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var host = settings is { Server: { } address, SigningKey: { } key }
        ? GameHost.Connect(address, key)
        : GameHost.Start(machine, Path.Combine(settings.Account, "server"), TimeProvider.System, settings.FirstStep);
    loop.Run(settings.Scene ?? (Scenes.Exists("Splash") ? "Splash" : "Gallery"));

    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        loop.Quit();
    }
}
