using System.Text.RegularExpressions;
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

    /// <summary>Changes the first line that fits a pattern, whatever the content says there, and tells its number.</summary>
    public int Change(string file, string pattern, string replacement)
    {
        var path = Path.Combine(folder, "content", file);
        var lines = File.ReadAllLines(path);
        var line = Array.FindIndex(lines, text => Regex.IsMatch(text, pattern));
        lines[line] = Regex.Replace(lines[line], pattern, replacement);
        File.WriteAllLines(path, lines);
        return line + 1;
    }

    /// <summary>Puts a text of the test in the place of a file.</summary>
    public void Write(string file, string text) => File.WriteAllText(Path.Combine(folder, "content", file), text);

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
