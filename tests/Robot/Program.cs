using Desktop;
using Robot;
using Robot.Journeys;

var journeys = typeof(Journey).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Journey)) && type is { IsAbstract: false, IsNested: false })
    .ToDictionary(type => type.Name.ToLowerInvariant());
if (args is ["list"])
{
    foreach (var (name, journey) in journeys.OrderBy(pair => pair.Key))
        if (!((Journey)Activator.CreateInstance(journey)!).NeedsWords) Console.WriteLine(name);
    return 0;
}
if (args.Length == 0 || !journeys.TryGetValue(args[0], out var type))
{
    Console.Error.WriteLine($"Usage: Robot <journey> [--pictures folder] [--window [--cpu]]. Journeys: {string.Join(", ", journeys.Keys.Order())}");
    return 2;
}

Log.Written += static (level, line) => Terminal.Write(Console.Out, level, line);
var arguments = new Arguments(args.Skip(1));
var profile = Directory.CreateTempSubdirectory("profile");
var machines = new Dictionary<(int, string), Machine>();
var now = new TestMachine().Now;
Settings? settings = null;
try
{
    for (var journey = (Journey?)Activator.CreateInstance(type); journey is not null; journey = journey.AfterRestart)
    {
        journey.Prepare(profile.FullName);
        if (settings is not { IsFirstStart: true }) settings = Settings.Read(["--profile", profile.FullName, .. arguments.Server]);
        var server = settings.Server;
        var place = (journey.Seat, server.Name);
        if (!machines.TryGetValue(place, out var machine)) machines[place] = machine = CreateMachine($"player-{journey.Seat}-{server.Name}");
        if (machine is TestMachine test) test.Now = now;
        using var driver = new Driver(machine, GameHost.Game, arguments.Has("window"));
        using var host = !journey.NeedsServer(arguments) ? null
            : server.IsBuiltIn ? GameHost.Start(machine, profile.FullName, Time.Device, journey.FirstStep(arguments), arguments.Number("seed", 1))
            : GameHost.Connect(server);
        if (host is not null) GameHost.Prepare(settings, machine);
        journey.Run(driver, arguments);
        if (host is not null) settings.Choose(NetWorkManager.Instance.NextServer, NetWorkManager.Instance.IsNextStartFirst);
        now = machine.UtcNow;
    }
}
catch (TemplateException mistake)
{
    Console.Error.WriteLine(mistake.Message);
    return 1;
}
finally
{
    profile.Delete(recursive: true);
}
return 0;

Machine CreateMachine(string folder) => arguments.Has("window")
    ? new DesktopMachine(Path.Combine(profile.FullName, folder), arguments.Has("cpu"))
    : new TestMachine();
