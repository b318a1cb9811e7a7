using Studio.Build;

namespace Studio.Clay;

/// <summary>
/// From which recipes the committed clay pictures were made: a line each in <c>content/rendered/fingerprints.txt</c>. A picture without
/// a line is taken as good.
/// </summary>
static class FingerprintList
{
    static string Path => System.IO.Path.Combine(Firing.Folder, "fingerprints.txt");

    /// <summary>Those whose recipes have changed since they were made.</summary>
    public static IReadOnlyList<Firing> Outdated(IEnumerable<Firing> firings)
    {
        var lines = Read();
        return [.. firings.AsParallel().AsOrdered().Where(firing => lines.TryGetValue(firing.Name, out var line) && !firing.Recipe().Matches(line))];
    }

    /// <summary>Notes the recipes of pictures that are as they should be. Several programs may render at once, so only these lines change.</summary>
    public static void Note(IEnumerable<Firing> firings)
    {
        var recipes = firings.AsParallel().Select(firing => (firing.Name, Recipe: firing.Recipe())).ToList();
        using var taken = MachineLock.Wait(Path);
        var lines = Read();
        foreach (var (name, recipe) in recipes)
            if (!lines.TryGetValue(name, out var line) || !recipe.Matches(line)) lines[name] = recipe;
        File.WriteAllLines(Path, lines.OrderBy(line => line.Key, StringComparer.Ordinal).Select(line => $"{line.Key} {line.Value}"));
    }

    /// <summary>The lines of all pictures that lie there.</summary>
    static Dictionary<string, Fingerprint> Read() => !File.Exists(Path) ? [] : File.ReadLines(Path).Select(line => line.Split(' ', 2))
        .Where(line => File.Exists(System.IO.Path.Combine(Firing.Folder, $"{line[0]}.webp")))
        .ToDictionary(line => line[0], line => Fingerprint.Parse(line[1]));
}
