using Desktop;
using Robot;
using Robot.Journeys;

var journeys = typeof(Journey).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Journey)) && type is { IsAbstract: false, IsNested: false })
    .ToDictionary(type => type.Name.ToLowerInvariant());
if (args.Length == 0 || !journeys.TryGetValue(args[0], out var type))
{
    Console.Error.WriteLine($"Usage: Robot <journey> [--pictures folder] [--window [--cpu]]. Journeys: {string.Join(", ", journeys.Keys.Order())}");
    return 2;
}

Log.Written += (level, line) => Console.WriteLine($"{level}: {line}");
var arguments = new Arguments(args.Skip(1));
var profile = Directory.CreateTempSubdirectory("profile");
var machines = new Dictionary<int, Machine>();
var now = new TestMachine().Now;
try
{
    for (var journey = (Journey?)Activator.CreateInstance(type); journey is not null; journey = journey.AfterRestart)
    {
        if (!machines.TryGetValue(journey.Seat, out var machine)) machines[journey.Seat] = machine = CreateMachine(journey.Seat);
        if (machine is TestMachine test) test.Now = now;
        journey.Prepare(profile.FullName);
        using var driver = new Driver(machine, GameHost.Game, arguments.Has("window"));
        using var host = journey.NeedsServer(arguments) ? GameHost.Start(machine, profile.FullName, Time.Device, journey.FirstStep(arguments)) : null;
        journey.Run(driver, arguments);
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

Machine CreateMachine(int seat) => arguments.Has("window")
    ? new DesktopMachine(Path.Combine(profile.FullName, $"player-{seat}"), arguments.Has("cpu"))
    : new TestMachine();
