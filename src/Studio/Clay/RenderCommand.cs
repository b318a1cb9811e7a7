using System.Diagnostics;

namespace Studio.Clay;

/// <summary>Marches all clay recipes that have changed, and takes away the pictures of those that are gone.</summary>
public static class RenderCommand
{
    /// <summary>Each picture is marched on all cores; a few at once fill the gaps between the marches.</summary>
    const int AtOnce = 4;

    public static IEnumerable<Firing> All() => typeof(IClayBook).Assembly.GetTypes()
        .Where(type => type.IsClass && type.IsAssignableTo(typeof(IClayBook)))
        .SelectMany(type => ((IClayBook)Activator.CreateInstance(type)!).Firings()).DistinctBy(firing => firing.Name);

    /// <param name="groups">Beginnings of names; all when there are none.</param>
    public static int Run(string[] groups)
    {
        bool IsMeant(string name) => groups.Length == 0 || groups.Any(group => name.StartsWith(group, StringComparison.Ordinal));
        var firings = All().ToDictionary(firing => firing.Name);
        foreach (var file in Directory.EnumerateFiles(Firing.Folder, "*.webp", SearchOption.AllDirectories))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(Firing.Folder, file), null).Replace('\\', '/');
            if (firings.ContainsKey(name) || !IsMeant(name)) continue;
            File.Delete(file);
            File.Delete(Path.ChangeExtension(file, "txt"));
            Console.WriteLine($"{name} has no recipe any more");
        }

        var meant = firings.Values.Where(firing => IsMeant(firing.Name)).ToList();
        Firing[] due = [.. FingerprintList.Outdated(meant), .. meant.Where(firing => !firing.IsDone)];
        FingerprintList.Note(meant.Except(due));
        var clock = Stopwatch.StartNew();
        var done = 0;
        Parallel.ForEach(due, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, firing =>
        {
            firing.Make();
            FingerprintList.Note([firing]);
            Console.WriteLine($"{Interlocked.Increment(ref done)}/{due.Length} {firing.Name} ({clock.Elapsed.TotalSeconds:0} s)");
        });
        Console.WriteLine($"{due.Length} clay pictures rendered in {clock.Elapsed.TotalSeconds:0} s");
        return 0;
    }
}
