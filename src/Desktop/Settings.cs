using System.Text.Json;

namespace Desktop;

/// <summary>How the program is started: by the command line, then the profile's settings file, then defaults.</summary>
public sealed class Settings
{
    static readonly StartOptions Known = new()
    {
        ["profile"] = ("FOLDER", "where everything that belongs to the player is kept"),
        ["server"] = ("URL", "the game server to use instead of the one inside the program"),
        ["key"] = ("KEY", "signs new accounts on that server"),
        ["tutorial"] = ("STEP", "where new players begin: 9999 past the tutorial, or one of its steps"),
        ["scene"] = ("NAME", "for developers: the scene to open first"),
        ["assets"] = ("FOLDER", "for developers: take the assets from one published version there, or from what Studio has built: local"),
        ["plain"] = ("", "for developers: keep the preferences where one can read and edit them"),
        ["cpu"] = ("", "draw without the graphics card"),
        ["developer"] = ("", "allow what is for developers, and the debug panel with F1, as programs built for debugging do"),
    };

    static readonly string[] ForDevelopers = ["scene", "assets", "plain"];

    readonly Dictionary<string, string> values;
    readonly bool isServerGiven;

    Settings(Dictionary<string, string> values, bool isServerGiven, IEnumerable<ServerPlace> others)
    {
        (this.values, this.isServerGiven) = (values, isServerGiven);
        Servers = [new(ServerConnection.FirstName, values.GetValueOrDefault("server"), values.GetValueOrDefault("key")), .. others];
    }

    public static string Usage => "Tovrik [options]\n" + Known;

    public string Profile => values["profile"];

    /// <summary>All servers that the program knows. It begins with the first; developers can go over to those of the settings file.</summary>
    public IReadOnlyList<ServerPlace> Servers { get; }

    /// <summary>Where to begin: developers at the server that they chose last, unless the command line names another.</summary>
    public ServerPlace Server =>
        (IsForDevelopers && !isServerGiven && File.Exists(ChoiceFile) ? FindServer(File.ReadAllText(ChoiceFile)) : null) ?? Servers[0];

    /// <summary>The server chosen last is to find nobody who has played there.</summary>
    public bool IsFirstStart { get; private set; }

    public int FirstStep => values.GetValueOrDefault("tutorial") is { } step ? Tutorial.ReadStep(step) : Tutorial.Step.TUTORIAL_RESTAURANT_INTRODUCTION_A;
    public string? Scene => values.GetValueOrDefault("scene");
    public string? Assets => values.GetValueOrDefault("assets");
    public bool IsLocal => Assets == "local";
    public bool IsPlain => values.GetValueOrDefault("plain") == "true";
    public bool Cpu => values.GetValueOrDefault("cpu") == "true";

#if DEBUG
    public bool IsForDevelopers => true;
#else
    public bool IsForDevelopers => values.GetValueOrDefault("developer") == "true";
#endif

    string ChoiceFile => Path.Combine(Profile, "chosen-server.txt");

    static string DefaultProfile => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tovrik");

    /// <exception cref="FormatException">Names what is unknown or incomplete.</exception>
    public static Settings Read(IReadOnlyList<string> arguments)
    {
        var values = Known.Read(arguments);
        var isServerGiven = values.ContainsKey("server");
        // Before the profile's own file is read: one that somebody has handed on could lead to any other folder.
        values.TryAdd("profile", DefaultProfile);
        var file = Path.Combine(values["profile"], "settings.json");
        var settings = new Settings(values, isServerGiven, File.Exists(file) ? ReadFile(file, values) : []);
        foreach (var server in settings.Servers) server.Check();
        if (!settings.IsForDevelopers && ForDevelopers.FirstOrDefault(values.ContainsKey) is { } name)
            throw new FormatException($"--{name} is for developers: add --developer.");
        if (settings is { Assets: { } folder, IsLocal: false } && !Directory.Exists(folder)) throw new FormatException($"There is no folder {folder}.");
        _ = settings.FirstStep;
        return settings;
    }

    /// <summary>Goes over to a server, now and at the next starts; nothing when there is none of that name.</summary>
    public ServerPlace? Choose(string? name, bool isFirstStart = false)
    {
        IsFirstStart = isFirstStart;
        var server = FindServer(name);
        if (server is not null) File.WriteAllText(ChoiceFile, server.Name);
        return server;
    }

    ServerPlace? FindServer(string? name) => Servers.FirstOrDefault(server => server.Name == name);

    /// <summary>Adds what the command line has not said, and returns the further servers.</summary>
    static IEnumerable<ServerPlace> ReadFile(string file, Dictionary<string, string> values)
    {
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllText(file));
            foreach (var setting in json.RootElement.EnumerateObject().Where(static setting => setting.Name != "servers"))
            {
                if (!Known.ContainsKey(setting.Name)) throw new FormatException($"Unknown setting {setting.Name}.");
                values.TryAdd(setting.Name, setting.Value.ValueKind == JsonValueKind.True ? "true" : setting.Value.ToString());
            }
            return json.RootElement.TryGetProperty("servers", out var servers) ? [.. ServerPlace.Read(servers)] : [];
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException or InvalidOperationException or KeyNotFoundException)
        {
            throw new FormatException($"The settings file cannot be read: {e.Message}", e);
        }
    }
}
