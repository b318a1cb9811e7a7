/*
 * Times four kinds of work on one crowded restaurant. SetUp loads the master data, shows the
 * restaurant, picks the farthest cell and records one frame's drawing calls. SameCalls then
 * replays that recording as the baseline, while Frame and Step first let the house act on the
 * model and then advance it. Route and Flood only query the model's floor. Each invocation repeats
 * its work 200 times, and the shared model carries its state from one invocation to the next.
 */
using BenchmarkDotNet.Attributes;
using Gallery;
using SkiaSharp;

namespace Benchmarks;

/// <summary>
/// The restaurant with the most people in full work: a frame beside the same drawing calls made straight on the canvas, its step of
/// the simulation alone, and the longest route beside a flood of the same cells.
/// </summary>
[Here(times: 15)]
public class LifeBenchmarks
{
    const int Times = 200;
    const int Width = 750, Height = 1334;

    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height));
    Delivery delivery = null!;
    FullHouse house = null!;
    RestaurantModel model = null!;
    SKPicture calls = null!;
    Cell far;

    [GlobalSetup]
    public void SetUp()
    {
        delivery = new();
        delivery.Download();
        var driver = delivery.Driver;
        driver.Start(SceneName.RESTAURANT);
        driver.Finish(MasterManager.Instance.LoadMasterData());
        var masters = DatabaseManager.Instance;
        // Counts, for each level, the characters with the same country and level; on a tie MaxBy
        // keeps the first level.
        var fullest = masters.RestaurantMasterTable.All.MaxBy(level =>
            masters.HangaroundCharacterMasterTable.All.Count(row => (row.CountryId, row.Level) == (level.CountryId, level.Level)))!;
        house = new(masters.Current, fullest);
        var presenter = driver.Find<RestaurantPresenter>("restaurantPresenter");
        // Show only starts the load. The model is there as soon as it returns, so the house can
        // begin on it before Finish drives the load to its end.
        var load = presenter.Show(fullest, house.Surroundings);
        model = presenter.Model!;
        house.Begin(model, seconds: 60);
        driver.Finish(load);
        far = model.Floor.Reached.MaxBy(cell => PathFinder.FindPath(model.Floor, model.Entrance, cell)!.Count);

        Frame(); // decodes what it draws and keeps reduced copies
        using var recorder = new SKPictureRecorder();
        // Recorded once after a full frame, so the baseline replays a fixed picture while Frame
        // goes on moving the people.
        Renderer.Draw(recorder.BeginRecording(new(0, 0, Width, Height)), Width, Height);
        calls = recorder.EndRecording();
        Console.WriteLine($"Restaurant {fullest.RestaurantId} with {model.CharacterModelList.Count} people.");
    }

    [GlobalCleanup]
    public void CleanUp() => delivery.Dispose();

    [Benchmark(Baseline = true, OperationsPerInvoke = Times)]
    public void SameCalls()
    {
        for (var i = 0; i < Times; i++) surface.Canvas.DrawPicture(calls);
    }

    [Benchmark(OperationsPerInvoke = Times)]
    public void Frame()
    {
        for (var i = 0; i < Times; i++)
        {
            house.Go(model, Driver.FrameTime);
            delivery.Driver.Loop.Frame(Driver.FrameTime);
            Renderer.Draw(surface.Canvas, Width, Height);
        }
    }

    [Benchmark(OperationsPerInvoke = Times)]
    public void Step()
    {
        for (var i = 0; i < Times; i++)
        {
            // The house acts before the step, in the same order as in Frame, so that the
            // difference between the two is the rest of the loop and the drawing.
            house.Go(model, Driver.FrameTime);
            model.Step(Driver.FrameTime);
        }
    }

    [Benchmark(OperationsPerInvoke = Times)]
    public void Route()
    {
        for (var i = 0; i < Times; i++) PathFinder.FindPath(model.Floor, model.Entrance, far);
    }

    [Benchmark(OperationsPerInvoke = Times)]
    public void Flood()
    {
        for (var i = 0; i < Times; i++) model.Floor.FindOpen(model.Entrance);
    }
}
