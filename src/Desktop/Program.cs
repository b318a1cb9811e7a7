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

Log.Written += static (level, line) => Console.Error.WriteLine($"{level}: {line}");
var machine = new DesktopMachine(settings.Account, settings.Cpu ? true : null);
using var loop = new Loop(machine, GameHost.Game);
using var asked = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var host = settings is { Server: { } address, SigningKey: { } key }
    ? GameHost.Connect(address, key)
    : GameHost.Start(machine, Path.Combine(settings.Account, "server"), TimeProvider.System, settings.FirstStep);
loop.Run(settings.Scene ?? (Scenes.Exists("Splash") ? "Splash" : "Gallery"));
return 0;

void End(PosixSignalContext signal)
{
    signal.Cancel = true;
    loop.Quit();
}
