using System.Text.Json;

namespace Robot.Journeys;

/// <summary>
/// Goes over to a second server by the debug panel and back, twice: each time the account that lies there plays on. Then deletes
/// the player at the second server, and begins with a new account at the first.
/// <c>servers --pictures out</c>
/// </summary>
sealed class Servers : Journey
{
    const string Other = "test";
    const int LastVisit = 5;

    static readonly Dictionary<string, string> accounts = [];
    static Server.GameServer? other;

    readonly string here, there;
    readonly int visits;

    public Servers() : this(ServerConnection.FirstName, Other, visits: 1) { }

    Servers(string here, string there, int visits) => (this.here, this.there, this.visits) = (here, there, visits);

    public override Journey? AfterRestart => visits < LastVisit ? new Servers(there, here, visits + 1) : null;

    /// <summary>Starts the second server and writes it into the settings file.</summary>
    public override void Prepare(string dataFolder)
    {
        if (other is not null) return;
        var key = new string('k', 32);
        other = Server.GameServer.Start(new()
        {
            DataFolder = Path.Combine(dataFolder, "other"),
            ContentFolder = Path.GetDirectoryName(new TestMachine().ContentFolders[^1])!,
            SigningKey = key,
        });
        File.WriteAllText(Path.Combine(dataFolder, "settings.json"),
            JsonSerializer.Serialize(new { servers = new Dictionary<string, object> { [Other] = new { address = other.Address, key } } }));
    }

    public override void Run(Driver driver, Arguments arguments)
    {
        // The question about a large download belongs to other journeys.
        ServerConnection.Current = ServerConnection.Current with { IsBuiltIn = true };
        var player = new Player(driver, arguments);
        if (accounts.ContainsKey(here))
        {
            driver.Start("Splash");
            player.Wait("puzzleButton");
        }
        else new Start().Run(driver, new([]));

        var id = UtilPreferences.Instance.GetString(PreferencesDefine.DISPLAY_USER_ID, "")!;
        if (accounts.TryAdd(here, id) ? accounts.Values.Distinct().Count() != accounts.Count : accounts[here] != id)
            throw new InvalidOperationException($"{id} is the wrong account at {here}.");
        Console.WriteLine($"{here}: player {id}");

        if (visits == LastVisit - 1)
        {
            if (accounts.Remove(there, out var deleted)) accounts["deleted"] = deleted;
            player.PressOption("ユーザーデータの削除");
            return;
        }
        if (here == ServerConnection.FirstName) player.PressOption(">");
        player.PressOption("設定");
        if (NetWorkManager.Instance.NextServer != there) throw new InvalidOperationException("The way does not lead to the other server.");
    }
}
