using BenchmarkDotNet.Attributes;
using Gallery;

namespace Benchmarks;

/// <summary>
/// Opening the restaurant with the most furniture for the first time, people included, against decoding its pictures in a plain parallel
/// loop; and building it anew where it stands, as behind the cover of an expansion.
/// </summary>
[Here(times: 15)]
public class FloorBenchmarks
{
    Delivery delivery = null!;
    RestaurantPresenter presenter = null!;
    RestaurantMaster largest = null!;
    byte[][] sources = [];

    [GlobalSetup]
    public void SetUp()
    {
        delivery = new();
        delivery.Download();
        delivery.Driver.Start(SceneName.RESTAURANT);
        delivery.Driver.Finish(MasterManager.Instance.LoadMasterData());
        var masters = DatabaseManager.Instance;
        largest = masters.RestaurantMasterTable.All.MaxBy(level =>
            masters.RestaurantLayoutMasterTable.FindByCountryId(level.CountryId).Count(row => row.Level == level.Level))!;
        presenter = delivery.Driver.Find<RestaurantPresenter>("restaurantPresenter");

        delivery.Login();
        Open();
        var used = AssetReferenceCounter.Instance.Counter;
        sources = [.. delivery.Pictures.Where(item => used.ContainsKey(item.LoadPath)).Select(Delivery.Source)];
        Console.WriteLine($"Restaurant {largest.RestaurantId} with {sources.Length} pictures.");
    }

    [GlobalCleanup]
    public void CleanUp() => delivery.Dispose();

    [IterationSetup(Targets = [nameof(Decode), nameof(Open)])]
    public void Close() => delivery.Login();

    [Benchmark(Baseline = true)]
    public void Decode() => Parallel.ForEach(sources, static source => Picture.Decode(source));

    [Benchmark]
    public void Open() => delivery.Driver.Finish(presenter.Show(largest, new FullHouse(DatabaseManager.Instance.Current, largest).Surroundings));

    [Benchmark]
    public void Rebuild() => Open();
}
