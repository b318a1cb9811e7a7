using System.Text.Json;

namespace Robot.Journeys;

/// <summary>
/// Comes home without the download, as developers can: with the files of a published folder, then with those that Studio has built.
/// Their preferences can be read.
/// </summary>
sealed class Sources : Journey
{
    readonly bool isLocal;

    public Sources() { }

    Sources(bool isLocal) => this.isLocal = isLocal;

    public override int Seat => isLocal.ToInt();

    public override Journey? AfterRestart => isLocal ? null : new Sources(isLocal: true);

    public override void Prepare(string dataFolder)
    {
        var host = Path.Combine(new TestMachine().ContentFolders[^1], "..", "host");
        var published = Path.Combine(host, "asset", File.ReadAllText(Path.Combine(host, "version.txt")).Trim(), "Android");
        File.WriteAllText(Path.Combine(dataFolder, "settings.json"), JsonSerializer.Serialize(new { assets = isLocal ? "local" : published, plain = true }));
    }

    public override void Run(Driver driver, Arguments arguments)
    {
        var line = AssetLine.Take(driver);
        new Start().Run(driver, new([]));
        line.Expect(isLocal ? "What Studio has built" : "A published folder", []);
        new Player(driver, arguments).Save(isLocal ? "local" : "folder");
        if (UtilPreferences.Instance is not PreferencesForEditor) throw new InvalidOperationException("The preferences are no plain file.");
    }
}
