using System.Diagnostics;

namespace Benchmarks;

/// <summary>Prints how long frames work and how busy the processor is, and marks what misses its aim.</summary>
sealed class FrameMeter
{
    readonly List<double> frames = [];

    public FrameMeter(Loop loop) => loop.Worked = seconds => frames.Add(seconds * 1000);

    public static void WriteHead() => Console.WriteLine($"{"",-30}{"middle",16}{"99 %",16}{"worst",16}{"processor",16}");

    /// <param name="end">When what is measured is over.</param>
    public async Task Measure(string what, Task end, Aim? aim = null)
    {
        using var process = Process.GetCurrentProcess();
        var (watch, before) = (Stopwatch.StartNew(), process.TotalProcessorTime);
        frames.Clear();
        await end;
        process.Refresh();
        var used = (process.TotalProcessorTime - before) / watch.Elapsed * 100;
        frames.Sort();
        Console.WriteLine($"{what,-30}{Compare(frames[frames.Count / 2], aim?.Middle),16}{frames[frames.Count * 99 / 100],16:0.0}"
            + $"{Compare(frames[^1], aim?.Worst),16}{Compare(used, aim?.Processor, " %"),16}");
    }

    static string Compare(double value, double? most, string unit = "") => (value > most ? $"({most:0.#}{unit}) " : "") + $"{value:0.0}{unit}";
}
