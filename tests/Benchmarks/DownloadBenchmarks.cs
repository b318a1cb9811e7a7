/*
 * Times the game's own download of all catalog items against a plain parallel loop over the same
 * addresses. One delivery serves both, and Empty clears both targets before each iteration, so
 * that neither finds files left by the last.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>The download of the first start, against a bare loop that fetches and writes the same files with six requests.</summary>
[Here(times: 5)]
[MemoryDiagnoser]
public class DownloadBenchmarks
{
    readonly HttpClient client = new();
    Delivery delivery = null!;
    string folder = "";

    [GlobalSetup]
    public void SetUp() => delivery = new();

    [GlobalCleanup]
    public void CleanUp() => delivery.Dispose();

    [IterationSetup]
    public void Empty()
    {
        delivery.Machine.Files.DeleteFolder(PathDefine.AssetDataPath);
        // Folder creates what is missing, so Delete, which throws on a missing folder, has one to
        // remove even the first time.
        Directory.Delete(delivery.Folder("bare"), recursive: true);
        folder = delivery.Folder("bare");
    }

    /// <summary>
    /// Writes straight into the folder, so a FileName must not contain a folder of its own.
    /// </summary>
    [Benchmark(Baseline = true)]
    public Task BareLoop() => Parallel.ForEachAsync(delivery.Items, new ParallelOptions { MaxDegreeOfParallelism = 6 }, async (item, abort) =>
        await File.WriteAllBytesAsync(Path.Combine(folder, item.FileName), await client.GetByteArrayAsync(delivery.Address(item), abort), abort));

    [Benchmark]
    public void Download() => delivery.Download();
}
