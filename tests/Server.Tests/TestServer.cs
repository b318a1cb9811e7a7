using Microsoft.Data.Sqlite;
using Server.Storage;

namespace Server.Tests;

/// <summary>A real server on a folder and a clock of its own.</summary>
sealed class TestServer : IAsyncDisposable
{
    public const string Key = "key of the tests";

    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly MemoryDatabase masterData;
    readonly List<TestClient> clients = [];
    GameServer? server;
    int firstStep;
    string? publicAddress;

    TestServer(MemoryDatabase masterData) => this.masterData = masterData;

    public TestClock Clock { get; } = new();

    /// <summary>Whether it is the server inside a player's own program, from the next start on.</summary>
    public bool IsBuiltIn { get; set; }

    public ServerSettings Settings => new()
    {
        DataFolder = DataFolder, ContentFolder = ContentFolder, SigningKey = Key, Clock = Clock, Seed = 1, MasterData = masterData,
        FirstStep = firstStep, PublicAddress = publicAddress, MinimumAppVersion = 1, KeepsSpare = true, LetsPlayersLinkFanClub = IsBuiltIn,
    };

    public string ContentFolder => Path.Combine(folder, "content");

    public string DataFolder => Path.Combine(folder, "data");

    public static async Task<TestServer> Start(MemoryDatabase? masterData = null, int firstStep = Tutorial.Step.TUTORIAL_END, string? publicAddress = null)
    {
        var world = new TestServer(masterData ?? TestWorld.Database) { firstStep = firstStep, publicAddress = publicAddress };
        await world.Restart();
        return world;
    }

    public async Task Stop()
    {
        if (server is not null) await server.DisposeAsync();
        server = null;
    }

    public async Task Restart()
    {
        await Stop();
        server = GameServer.Start(Settings);
    }

    /// <summary>A client with a new player who has come as far as the home screen.</summary>
    public Task<TestClient> NewPlayer() => Connect().Begin();

    /// <param name="forwardedFor">Whom a proxy on this machine names as the one who asks.</param>
    public TestClient Connect(string? forwardedFor = null)
    {
        var client = new TestClient(server!.Address, Key, forwardedFor);
        clients.Add(client);
        return client;
    }

    /// <summary>Changes what a player has, and lets the client fetch it.</summary>
    public async Task Prepare(TestClient client, Action<PlayerDocument> change)
    {
        var store = await server!.GetStore();
        using (await store.EnterAsync()) TestWorld.ChangePlayer(store, client.Uuid, change);
        await client.Ask(new HomeFirstRequest());
    }

    /// <summary>Runs a script on the file of a server that is stopped.</summary>
    public void ChangeStoreFile(string sql)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(DataFolder, "players.db")};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    public Task<Store> GetStore() => server!.GetStore();

    public async ValueTask DisposeAsync()
    {
        foreach (var client in clients) client.Dispose();
        await Stop();
        Directory.Delete(folder, recursive: true);
    }
}

/// <summary>The first of April 2026, noon in Japan, until a test moves it.</summary>
sealed class TestClock : TimeProvider
{
    public DateTimeOffset Utc { get; set; } = new(2026, 4, 1, 3, 0, 0, TimeSpan.Zero);

    public void Pass(double minutes) => Utc += TimeSpan.FromMinutes(minutes);

    public override DateTimeOffset GetUtcNow() => Utc;
}
