using System.Reflection;
using System.Security.Cryptography;
using Server;

namespace Desktop;

/// <summary>Connects the running loop with its server: one inside this process unless another is named.</summary>
public sealed class GameHost : IDisposable
{
    /// <summary>
    /// The game needs a few, and a page in the player's browser can hold some hundreds. Any program of this machine could open so many
    /// that none is left for the game's own files, which ends it.
    /// </summary>
    const int MostConnections = 1000;

    readonly GameServer? server;

    GameHost(GameServer? server) => this.server = server;

    /// <summary>The highest project with components of the game.</summary>
    public static Assembly Game => typeof(Gallery.GalleryOptions).Assembly;

    /// <summary>Does what only developers ask for.</summary>
    public static void Prepare(Settings settings, Machine machine)
    {
        ServerConnection.Current = ServerConnection.Current with { Names = [.. settings.Servers.Select(static place => place.Name)] };
        DebugPanel.Add(new Gallery.GalleryOptions());
        if (settings.IsPlain) UtilPreferences.Instance = new PreferencesForEditor();
        if (settings.Assets is { } folder) new AssetSource(settings.IsLocal ? BuiltContent(machine) : folder, IsPublished: !settings.IsLocal).Use();
        if (settings.IsFirstStart) UserLogin.DeleteAll();
    }

    /// <param name="dataFolder">Where the server inside this process keeps its players.</param>
    /// <param name="clock">The time by which it lives.</param>
    /// <param name="firstStep">Where in the tutorial new players begin.</param>
    /// <param name="seed">Fixes the server's random draws.</param>
    public static GameHost Start(Machine machine, string dataFolder, TimeProvider clock, int firstStep = Tutorial.Step.TUTORIAL_END, int? seed = null)
    {
        var key = RandomNumberGenerator.GetHexString(32, lowercase: true);
        var settings = new ServerSettings
        {
            DataFolder = dataFolder,
            KeepsSpare = true,
            LetsPlayersLinkFanClub = true,
            MostConnections = MostConnections,
            ContentFolder = BuiltContent(machine),
            SigningKey = key,
            StoreNotice = Trouble.NotSaved,
            Clock = clock,
            FirstStep = firstStep,
            Seed = seed,
        };
        var server = GameServer.Start(settings);
        ServerConnection.Current = new(server.Address, key, IsBuiltIn: true);
        return new(server);
    }

    public static GameHost Connect(ServerPlace place)
    {
        ServerConnection.Current = new(place.Address!.TrimEnd('/'), place.Key!);
        return new(null);
    }

    public void Dispose()
    {
        if (server is not null) Task.Run(async () => await server.DisposeAsync()).GetAwaiter().GetResult();
    }

    /// <summary>Studio writes what the server hands out beside what is built into the program.</summary>
    static string BuiltContent(Machine machine) =>
        machine.ContentFolders.Where(static folder => Path.GetFileName(folder) == "builtin").Select(Path.GetDirectoryName).FirstOrDefault()
            ?? throw new DirectoryNotFoundException("The game's content is missing: build the program from its sources once.");
}
