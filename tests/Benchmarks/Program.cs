/*
 * Chooses a run by the shape of the arguments: server load, window, memory, repeated kills of the
 * server or, for anything else, the benchmarks, which get the arguments unchanged.
 */
using Benchmarks;
using Server.Tests;

switch (args)
{
    case ["server", .. var otherBuilds]:
        await ServerLoad.Run(otherBuilds);
        break;
    case ["window"]:
        WindowRun.Run();
        break;
    case ["memory", .. var minutes]:
        // "memory 3" runs with 3; no number, or more than one, gives 10.
        MemoryRun.Run(minutes is [var given] ? int.Parse(given) : 10);
        break;
    case ["kills", var times]:
        var counts = await ServerKills.Run(int.Parse(times));
        Console.WriteLine("request                  answered  cut off  of these kept");
        foreach (var (path, count) in counts) Console.WriteLine($"{path,-24} {count.Answered,8}  {count.CutOff,7}  {count.Kept,13}");
        Console.WriteLine($"Killed {times} times; {counts.Values.Sum(count => count.Answered)} requests count exactly once");
        break;
    default:
        BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(typeof(TweenBenchmarks).Assembly).Run(args);
        break;
}
