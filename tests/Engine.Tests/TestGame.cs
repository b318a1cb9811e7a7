namespace Engine.Tests;

/// <summary>A driver over templates that a test writes itself.</summary>
sealed class TestGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("templates").FullName;
    readonly List<string> log = [];
    Driver? driver;

    public TestGame() => Log.Written += Remember;

    public Driver Driver => driver ??= new(new TestMachine(folder), typeof(TestGame).Assembly);

    /// <summary>Warnings and errors.</summary>
    public IReadOnlyList<string> Complaints => log;

    public TestGame With(string path, string xml)
    {
        var file = Path.Combine(folder, "templates", $"{path}.xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, xml);
        return this;
    }

    public TestGame Start(string xml)
    {
        With("Scenes/Test", xml);
        Driver.Start("Test");
        return this;
    }

    public Node Copy(string path, Node? parent = null) => Driver is null ? null! : Resources.Template<Node>(path)!.Copy(parent);

    public void Dispose()
    {
        Log.Written -= Remember;
        driver?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Remember(LogLevel level, string line)
    {
        if (level != LogLevel.Info) log.Add(line);
    }
}
