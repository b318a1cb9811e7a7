using System.Text.Json;
using Tutorials;

namespace Desktop;

/// <summary>How the program is started: by the command line, then the profile's settings file, then defaults.</summary>
public sealed class Settings
{
    /// <summary>Each setting with what it takes and means; those that take nothing are switches.</summary>
    static readonly Dictionary<string, (string Value, string Meaning)> Known = new()
    {
        ["profile"] = ("FOLDER", "where everything that belongs to the player is kept"),
        ["server"] = ("URL", "the game server to use instead of the one inside the program"),
        ["key"] = ("KEY", "signs new accounts on that server"),
        ["tutorial"] = ("STEP", "where new players begin: 9999 past the tutorial, or one of its steps"),
        ["scene"] = ("NAME", "the scene to open first"),
        ["cpu"] = ("", "draw without the graphics card"),
        ["developer"] = ("", "open the debug panel with F1, as programs built for debugging do"),
    };

    readonly Dictionary<string, string> values;

    Settings(Dictionary<string, string> values) => this.values = values;

    public static string Usage => "Tovrik [options]\n" + string.Join('\n', Known.Select(option => $"  {$"--{option.Key} {option.Value.Value}",-18}{option.Value.Meaning}"));

    public string Profile => values.GetValueOrDefault("profile") ?? DefaultProfile;

    /// <summary>The profile's part that belongs to one account: each server knows the player by an account of its own.</summary>
    public string Account => Server is { } server
        ? Path.Combine(Profile, "servers", string.Concat(new Uri(server).Authority.Select(letter => char.IsLetterOrDigit(letter) || letter is '.' or '-' ? letter : '_')))
        : Profile;

    public string? Server => values.GetValueOrDefault("server");
    public string? SigningKey => values.GetValueOrDefault("key");
    public int FirstStep => values.GetValueOrDefault("tutorial") is { } step ? Tutorial.ReadStep(step) : Tutorial.Step.TUTORIAL_RESTAURANT_INTRODUCTION_A;
    public string? Scene => values.GetValueOrDefault("scene");
    public bool Cpu => values.GetValueOrDefault("cpu") == "true";

#if DEBUG
    public bool IsForDevelopers => true;
#else
    public bool IsForDevelopers => values.GetValueOrDefault("developer") == "true";
#endif

    static string DefaultProfile => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Tovrik");

    /// <exception cref="FormatException">Names what is unknown or incomplete.</exception>
    public static Settings Read(IReadOnlyList<string> arguments)
    {
        var values = ReadArguments(arguments);
        var file = Path.Combine(values.GetValueOrDefault("profile") ?? DefaultProfile, "settings.json");
        if (File.Exists(file))
            foreach (var (name, value) in ReadFile(file)) values.TryAdd(name, value);
        var settings = new Settings(values);
        if (settings.Server is { } server && !(Uri.TryCreate(server, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"))
            throw new FormatException($"{server} is no address of a server, such as http://localhost:5000.");
        if (settings is { Server: not null, SigningKey: null }) throw new FormatException("--server needs the server's --key.");
        _ = settings.FirstStep;
        return settings;
    }

    static Dictionary<string, string> ReadArguments(IReadOnlyList<string> arguments)
    {
        var values = new Dictionary<string, string>();
        for (var i = 0; i < arguments.Count; i++)
        {
            var name = arguments[i].TrimStart('-');
            if (!arguments[i].StartsWith("--", StringComparison.Ordinal) || !Known.TryGetValue(name, out var setting))
                throw new FormatException($"Unknown option {arguments[i]}.");
            if (setting.Value == "") values[name] = "true";
            else values[name] = ++i < arguments.Count ? arguments[i] : throw new FormatException($"--{name} needs a value.");
        }
        return values;
    }

    static IEnumerable<(string, string)> ReadFile(string file)
    {
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file));
            return [.. json.RootElement.EnumerateObject().Where(x => Known.ContainsKey(x.Name)).Select(x => (x.Name, x.Value.ToString().ToLowerInvariant() is "true" ? "true" : x.Value.ToString()))];
        }
        catch (Exception e) when (e is JsonException or IOException or InvalidOperationException)
        {
            Log.Error($"{file} is ignored: {e.Message}");
            return [];
        }
    }
}
