using System.Diagnostics;
using Server.Tests;

namespace Benchmarks;

/// <summary>
/// Players at a server, all at once: how many requests a second, and how long the slowest wait. A player who has
/// finished every stage and keeps 200 presents takes 76 KB.
/// </summary>
sealed class ServerLoad : IDisposable
{
    const int Turns = 20;

    static readonly TimeSpan Turn = TimeSpan.FromSeconds(0.5);

    readonly string folder = Directory.CreateTempSubdirectory("load").FullName;
    readonly List<double> times = [];
    readonly string build;
    readonly ServerProgram server;
    readonly TestClient[] clients;
    int round;

    ServerLoad(string build, int players)
    {
        this.build = build;
        var content = Path.Combine(folder, "content");
        ServerProgram.Publish(content, TestWorld.Database);
        server = ServerProgram.Start(Path.Combine(folder, "data"), content, build);
        clients = [.. Enumerable.Range(0, players).Select(_ => new TestClient(server.Address, ServerProgram.Key))];
    }

    /// <summary>Measures this build, and those in other folders in short turns with it: the machine's mood touches all alike.</summary>
    public static async Task Run(string[] otherBuilds)
    {
        Console.WriteLine("players  requests/s  median ms  slowest 1 in 100 ms");
        foreach (var players in new[] { 1, 20, 200 })
        {
            ServerLoad[] loads = [.. otherBuilds.Prepend(AppContext.BaseDirectory).Select(build => new ServerLoad(build, players))];
            foreach (var client in loads.SelectMany(load => load.clients)) await client.Begin();
            foreach (var load in loads) await load.WarmUp();
            for (var turn = 0; turn < Turns; turn++)
            {
                foreach (var load in loads) await load.Play();
            }

            foreach (var load in loads)
            {
                load.Print();
                load.Dispose();
            }
        }
    }

    public void Dispose()
    {
        foreach (var client in clients) client.Dispose();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Print()
    {
        times.Sort();
        Console.WriteLine(
            $"{clients.Length,7}  {times.Count / (Turns * Turn).TotalSeconds,10:0}  {times[times.Count / 2],9:0.0}  {times[times.Count * 99 / 100],19:0.0}  {build}");
    }

    /// <summary>Plays a turn that does not count: in it the players' own program is still being compiled, for the first build alone.</summary>
    async Task WarmUp()
    {
        await Play();
        times.Clear();
    }

    async Task Play()
    {
        round++;
        var watch = Stopwatch.StartNew();
        foreach (var played in await Task.WhenAll(clients.Select(client => Play(client, watch)))) times.AddRange(played);
    }

    /// <summary>Reads and changes in turn, as a visit to the game does.</summary>
    async Task<List<double>> Play(TestClient client, Stopwatch watch)
    {
        List<double> times = [];
        for (var visit = 0; watch.Elapsed < Turn; visit++)
        {
            var receipt = $$"""{"product_id":"stone_1","transaction_id":"{{client.Uuid}} {{round}} {{visit}}"}""";
            await Time(() => client.Ask(new HomeRequest()));
            await Time(() => client.Ask(new ShopListRequest()));
            await Time(() => client.Ask(new ShopStoneBuyRequest { Receipt = receipt }));
            await Time(() => client.Ask(new UserNameRequest { Name = visit % 2 == 0 ? "ぺろ" : "ぺろぺろ" }));
            await Time(() => client.Ask(new UserHomeRequest()));
            await Time(() => client.Ask(new PuzzleStageRankingRequest { StageId = 201 }));
        }

        return times;

        async Task Time(Func<Task> request)
        {
            if (watch.Elapsed >= Turn) return;
            var start = Stopwatch.GetTimestamp();
            await request();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
    }
}
