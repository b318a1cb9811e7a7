namespace Robot;

/// <summary>What stands behind a journey's name: plain words, "--switches" and "name=value" pairs.</summary>
sealed class Arguments(IEnumerable<string> all)
{
    readonly string[] all = [.. all];

    public IReadOnlyList<string> Words => [.. all.Where((word, i) => !word.StartsWith("--") && !word.Contains('=') && (i == 0 || all[i - 1] != "--pictures"))];
    public IReadOnlyDictionary<string, string> Values => all.Where(word => !word.StartsWith("--") && word.Contains('='))
        .Select(pair => pair.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]);

    /// <summary>"server=URL key=KEY" plays on a server that runs by itself.</summary>
    public IEnumerable<string> Server => new[] { "server", "key" }.Where(Values.ContainsKey).SelectMany(name => new[] { $"--{name}", Values[name] });

    public int Number(string name, int otherwise) => Values.TryGetValue(name, out var value) ? int.Parse(value) : otherwise;

    /// <summary>Where to save pictures; null: none are wanted.</summary>
    public string? Pictures => Array.IndexOf(all, "--pictures") is >= 0 and var i && i + 1 < all.Length ? all[i + 1] : null;

    public bool Has(string option) => all.Contains($"--{option}");
}
