using System.Collections.Concurrent;

namespace Robot;

/// <summary>Notes which files of the download are fetched, and can break on the way.</summary>
sealed class AssetLine(IHttp http, int breaksAfter = int.MaxValue) : IHttp
{
    readonly ConcurrentQueue<string> fetched = new();

    public IReadOnlyCollection<string> Fetched => fetched;

    /// <summary>Puts a line between the machine and its network.</summary>
    public static AssetLine Take(Driver driver, int breaksAfter = int.MaxValue)
    {
        var machine = driver.Loop.Machine as TestMachine ?? throw new NotSupportedException("This needs a machine in memory: leave out --window.");
        var line = new AssetLine(machine.Line is AssetLine earlier ? earlier.Behind : machine.Line, breaksAfter);
        machine.Line = line;
        return line;
    }

    IHttp Behind => http;

    public async Task<HttpReply> Send(HttpRequest request, CancellationToken abort = default)
    {
        var path = new Uri(request.Url).AbsolutePath.Split('/');
        if (path[1] != "asset") return await http.Send(request, abort);
        if (fetched.Count >= breaksAfter) return new(HttpOutcome.NoConnection);
        fetched.Enqueue(path[^1]);
        return await http.Send(request, abort);
    }

    /// <summary>Fails unless exactly these files were fetched, each once, since the last look.</summary>
    public void Expect(string what, IEnumerable<string> files)
    {
        string[] expected = [.. files.Order(StringComparer.Ordinal)], found = [.. fetched.Order(StringComparer.Ordinal)];
        fetched.Clear();
        if (!expected.SequenceEqual(found))
            throw new InvalidOperationException(
                $"{what}: fetched {found.Length} files in place of {expected.Length}. Too many: {string.Join(", ", found.Except(expected).Take(5))}; missing: {string.Join(", ", expected.Except(found).Take(5))}");
        Console.WriteLine($"{what}: exactly {expected.Length} files fetched.");
    }
}
