/*
 * Compares building a MemoryDatabase from file bytes with reading the same 20,000 rows as a bare
 * array, and times look-ups by key. Setup makes both byte forms from one set of rows, whose titles
 * and details repeat.
 */
using BenchmarkDotNet.Attributes;

namespace Benchmarks;

/// <summary>Loading master data, against reading the same rows from a plain array, and finding a row.</summary>
[MemoryDiagnoser]
public class MasterDataBenchmarks
{
    const int Count = 20_000;

    byte[] file = [];
    byte[] plain = [];
    MemoryDatabase database = MemoryDatabase.Empty;

    [GlobalSetup]
    public void Setup()
    {
        MissionNormalMaster[] rows =
        [
            .. Enumerable.Range(0, Count).Select(id => new MissionNormalMaster
            {
                MissionId = id, Title = $"title {id % 100}", Detail = $"detail {id % 300}", CharacterId = id % 40, CountryId = id / 5000,
            }),
        ];
        file = new DatabaseBuilder().Append(rows).Build();
        plain = Wire.With(MasterRecordResolver.Instance).Write(rows);
        database = new MemoryDatabase(file);
    }

    [Benchmark(Baseline = true)]
    public MissionNormalMaster[]? ReadPlainArray() => Wire.With(MasterRecordResolver.Instance).Read<MissionNormalMaster[]>(plain);

    [Benchmark]
    public MemoryDatabase Load() => new(file);

    [Benchmark]
    public int FindAMillionRows()
    {
        var sum = 0;
        // Each of the 20,000 keys is met 50 times. The sum is returned so that the look-ups cannot
        // be dropped as unused; it comes to 19,500,000 and fits an int.
        for (var i = 0; i < 1_000_000; i++) sum += database.MissionNormalMasterTable.FindByMissionId(i % Count).CharacterId;
        return sum;
    }
}
