using Studio.Build;

/// <summary>The repository that the tests were built from, and copies of its sources to break.</summary>
sealed class Repository : IDisposable
{
    static readonly string[] Sources = ["things", "tables", "stages", "restaurants", "stories", "sound", "settings"];

    public static string Root { get; } = FindRoot();

    readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    /// <summary>What earlier builds made may be used: it is found by what it was made from.</summary>
    public Store Store { get; } = Store.Open(Root);

    public Workspace Workspace => new(Path.Combine(folder, "content"), Path.Combine(folder, "output"), Store);

    public Repository CopySources()
    {
        foreach (var file in Sources.SelectMany(source => Directory.EnumerateFiles(Path.Combine(Root, "content", source), "*", SearchOption.AllDirectories)))
        {
            var copy = Path.Combine(folder, Path.GetRelativePath(Root, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return this;
    }

    /// <summary>Changes the first line that holds a text, and tells its number.</summary>
    public int Change(string file, string from, string to)
    {
        var path = Path.Combine(folder, "content", file);
        var lines = File.ReadAllLines(path);
        var line = Array.FindIndex(lines, text => text.Contains(from, StringComparison.Ordinal));
        lines[line] = lines[line].Replace(from, to);
        File.WriteAllLines(path, lines);
        return line + 1;
    }

    public void Dispose()
    {
        Store.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Tovrik.slnx"))) folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
