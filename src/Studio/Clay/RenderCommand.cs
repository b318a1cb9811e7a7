using System.Diagnostics;

namespace Studio.Clay;

/// <summary>Marches all clay recipes that have changed.</summary>
public static class RenderCommand
{
    /// <summary>Each picture is marched on all cores; a few at once fill the gaps between the marches.</summary>
    const int AtOnce = 4;

    public static IEnumerable<Firing> All() => typeof(IClayBook).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IClayBook)))
        .SelectMany(type => ((IClayBook)Activator.CreateInstance(type)!).Firings());

    /// <param name="groups">Beginnings of names; all when there are none.</param>
    public static int Run(string[] groups)
    {
        var firings = All().Where(firing => !firing.IsDone && (groups.Length == 0 || groups.Any(group => firing.Name.StartsWith(group, StringComparison.Ordinal)))).ToList();
        var clock = Stopwatch.StartNew();
        var done = 0;
        Parallel.ForEach(firings, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, firing =>
        {
            firing.Make();
            Console.WriteLine($"{Interlocked.Increment(ref done)}/{firings.Count} {firing.Name} ({clock.Elapsed.TotalSeconds:0} s)");
        });
        Console.WriteLine($"{firings.Count} clay pictures rendered in {clock.Elapsed.TotalSeconds:0} s");
        return 0;
    }
}
