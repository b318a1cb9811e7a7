/*
 * Plays the stage with the most tiles into a fever, freezes it there and measures its frames.
 * SetUp downloads the content, loads the master data, picks the stage and takes pairs by tapping,
 * then records the drawing calls of the standing scene. SameCalls replays them, and Frame steps
 * the loop by no time and draws through Renderer, so both show the same moment.
 */
using BenchmarkDotNet.Attributes;
using SkiaSharp;

namespace Benchmarks;

/// <summary>A frame of the largest board in a fever, with three pairs in the air, beside the same drawing calls made straight on the canvas.</summary>
[Here(times: 60)]
public class FeverBenchmarks
{
    const int Width = 750, Height = 1334;

    Delivery delivery = null!;
    SKSurface surface = null!;
    SKPicture calls = null!;

    [GlobalSetup]
    public void SetUp()
    {
        delivery = new();
        delivery.Download();
        var driver = delivery.Driver;
        Initializer.Run();
        driver.Finish(MasterManager.Instance.LoadMasterData());
        UserDataCache.Instance.UserData.OverwriteFrom(new() { SuUserParam = new() { CharacterId = 100010001 } });
        var stage = DatabaseManager.Instance.StageMasterTable.All.MaxBy(static row => row.UseTile)!;
        // The stage is handed over through the preferences, so it has to be set before the puzzle
        // scene starts.
        UtilPreferences.Instance.SetInt(PreferencesDefine.PLAY_STAGE_ID, stage.StageId);
        delivery.Login();
        driver.Start(SceneName.PUZZLE);
        driver.Until(() => driver.Find<CustomButton>("menuButton").Interactable);

        var field = Scenes.AllOf<FieldManager>().Single();
        // Each of the first ten pairs gets 0.3 s before it; the last three follow without a wait,
        // so that they are still flying when time stops.
        for (var pairs = 0; pairs < 13; pairs++)
        {
            if (pairs < 10) driver.Run(seconds: 0.3f);
            // Throws if the board offers no pair, so the stage has to yield thirteen in a row.
            var pair = field.Board.FindPair()!.Value;
            foreach (var tile in (Tile[])[pair.Tile1, pair.Tile2])
                driver.Tap(field.Node.Scene.Camera.ToScreen(field.Display(tile).Node.WorldPosition));
        }
        surface = SKSurface.Create(Picture.Form(Width, Height));
        for (var i = 0; i < 10; i++) Frame();
        using var recorder = new SKPictureRecorder();
        Renderer.Draw(recorder.BeginRecording(new(0, 0, Width, Height)), Width, Height);
        calls = recorder.EndRecording();
        // Lets the reader check that the taps hit: UseTile counts pairs, so a stage with 60 starts
        // with 120 tiles and should have 94 left.
        Console.WriteLine($"{field.Board.RemainingCount} of {2 * stage.UseTile} tiles left, fever: {driver.Shows("mirrorBall")}.");
    }

    [GlobalCleanup]
    public void CleanUp() => delivery.Dispose();

    [Benchmark(Baseline = true)]
    public void SameCalls() => surface.Canvas.DrawPicture(calls);

    /// <summary>Time stands, so that the pairs stay in the air.</summary>
    [Benchmark]
    public void Frame()
    {
        delivery.Driver.Loop.Frame(0);
        Renderer.Draw(surface.Canvas, Width, Height);
    }
}
