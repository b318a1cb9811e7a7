/*
 * Times loading 200 sprites through the game's assets against decoding the same files in parallel.
 * Login runs before each iteration, and a stopwatch adds up only the time the calling thread
 * itself spends on an opening.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Opening 200 stored pictures asked for together, against decoding them in a plain parallel loop.</summary>
[Here(times: 15)]
public class PictureBenchmarks
{
    readonly Stopwatch mainThread = new();
    Delivery delivery = null!;
    string[] paths = [];
    byte[][] sources = [];
    int openings;

    [GlobalSetup]
    public void SetUp()
    {
        delivery = new();
        delivery.Download();
        var all = delivery.Pictures.ToArray();
        // Spreads the choice evenly: of 1,000 pictures it takes numbers 0, 5, 10 up to 995. With
        // fewer than 200, some are taken twice.
        var chosen = Enumerable.Range(0, 200).Select(i => all[i * all.Length / 200]).ToArray();
        paths = [.. chosen.Select(item => item.LoadPath)];
        sources = [.. chosen.Select(Delivery.Source)];
    }

    [GlobalCleanup]
    public void CleanUp()
    {
        // When only Decode ran there were no openings to divide by.
        if (openings > 0) Console.WriteLine($"Main thread: {mainThread.Elapsed.TotalMilliseconds / openings:0.0} ms for each opening.");
        delivery.Dispose();
    }

    [IterationSetup]
    public void Close() => delivery.Login();

    [Benchmark(Baseline = true)]
    public void Decode() => Parallel.ForEach(sources, static source => Picture.Decode(source));

    [Benchmark]
    public void Open()
    {
        openings++;
        mainThread.Start();
        var all = Task.WhenAll(paths.Select(Delivery.Assets.LoadImmediatelyAsync<Sprite>));
        mainThread.Stop();
        while (!all.IsCompleted)
        {
            // Waits with the stopwatch halted, so that idle time is not counted.
            Thread.Sleep(1);
            mainThread.Start();
            delivery.Driver.Loop.Frame(Driver.FrameTime);
            mainThread.Stop();
        }
        // Rethrows a failed load, which IsCompleted alone would hide.
        all.GetAwaiter().GetResult();
    }
}
