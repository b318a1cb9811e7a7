/*
 * Measures one loop frame of a moving list with 100 or 100,000 rows. The class is the list's own
 * source: it answers the row count, a fixed row size of 100 and a row taken from one template.
 * SetUp builds the loop before the nodes, and Frame keeps the list gliding between its ends.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>A frame of a gliding list costs the same, however many rows it has.</summary>
[MemoryDiagnoser]
public class ListBenchmarks : IListSource
{
    Loop loop = null!;
    ListView list = null!;
    Template<ListRow> row = null!;
    float speed = 900;

    [Params(100, 100_000)]
    public int Rows { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        loop = new(new TestMachine(), typeof(ListBenchmarks).Assembly);
        row = new(loop.Content.Plan("row", "<Panel component=\"ListRow\" />"u8.ToArray(), (_, _) => null));
        var canvas = new Node("canvas").Add<Canvas>().Node;
        list = new Node("list", canvas) { Size = new(600, 1000) }.Add<ListView>();
        list.Source = this;
    }

    [GlobalCleanup]
    public void CleanUp() => loop.Dispose();

    [Benchmark]
    public void Frame()
    {
        // At Place 0 or below the speed becomes -900, at 1 or above 900, and in between it stays.
        // Taking Math.Abs first keeps the sign right even if the list stays at an end for several
        // frames.
        if (list.Place is <= 0 or >= 1) speed = list.Place <= 0 ? -Math.Abs(speed) : Math.Abs(speed);
        list.Velocity = new(0, speed);
        loop.Frame(1 / 60f);
    }

    int IListSource.Count(ListView _) => Rows;
    float IListSource.RowSize(ListView _, int index) => 100;

    ListRow IListSource.Row(ListView _, int index, int shownIndex) => list.Take(row);
}
