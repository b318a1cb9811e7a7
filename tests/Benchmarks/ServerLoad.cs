using System.Diagnostics;
using Apis.Home;
using Apis.Puzzle;
using Apis.Shop;
using Apis.User;
using Server;
using Server.Tests;

namespace Benchmarks;

/// <summary>
/// Players at the server, all at once: how many requests a second, and how long the slowest wait. On a busy machine
/// with 8 cores: 1,200 a second with one player, 2,800 with 20 (the slowest 1 in 100 after 32 ms), 2,100 with 200.
/// A player who has finished every stage and keeps 200 presents takes 76 KB.
/// </summary>
static class ServerLoad
{
    const string Key = "key of the benchmark";

    static readonly TimeSpan Length = TimeSpan.FromSeconds(5);

    public static async Task Run()
    {
        Console.WriteLine("players  requests/s  median ms  slowest 1 in 100 ms");
        foreach (var players in new[] { 1, 20, 200 }) await Measure(players);
    }

    static async Task Measure(int players)
    {
        var folder = Directory.CreateTempSubdirectory("load").FullName;
        await using (var server = GameServer.Start(new ServerSettings
        {
            DataFolder = folder, ContentFolder = folder, SigningKey = Key, MasterData = TestWorld.Database,
        }))
        {
            var clients = Enumerable.Range(0, players).Select(_ => new TestClient(server.Address, Key)).ToArray();
            foreach (var client in clients) await client.Begin();

            var watch = Stopwatch.StartNew();
            var times = (await Task.WhenAll(clients.Select(client => Play(client, watch)))).SelectMany(time => time).Order().ToArray();
            Console.WriteLine(
                $"{players,7}  {times.Length / watch.Elapsed.TotalSeconds,10:0}  {times[times.Length / 2],9:0.0}  {times[times.Length * 99 / 100],19:0.0}");
            foreach (var client in clients) client.Dispose();
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Reads and changes in turn, as a visit to the game does.</summary>
    static async Task<List<double>> Play(TestClient client, Stopwatch watch)
    {
        List<double> times = [];
        for (var round = 0; watch.Elapsed < Length; round++)
        {
            await Time(() => client.Ask(new HomeRequest()));
            await Time(() => client.Ask(new ShopListRequest()));
            await Time(() => client.Ask(new ShopStoneBuyRequest { Receipt = $$"""{"product_id":"stone_1","transaction_id":"{{client.Uuid}}{{round}}"}""" }));
            await Time(() => client.Ask(new UserNameRequest { Name = round % 2 == 0 ? "ぺろ" : "ぺろぺろ" }));
            await Time(() => client.Ask(new UserHomeRequest()));
            await Time(() => client.Ask(new PuzzleStageRankingRequest { StageId = 201 }));
        }

        return times;

        async Task Time(Func<Task> request)
        {
            var start = Stopwatch.GetTimestamp();
            await request();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
