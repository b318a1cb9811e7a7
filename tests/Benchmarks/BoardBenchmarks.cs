/*
 * Builds one scene of 190 tiles and measures two ways of putting it on the same CPU surface. SetUp
 * makes the loop, the tiles and the surface, turns ten frames, and only then records the drawing
 * calls. SameCalls replays that recording, while Frame also steps the loop and lets Renderer make
 * the calls anew, so the gap between the two is the engine's own share.
 */
using BenchmarkDotNet.Attributes;
using SkiaSharp;

namespace Benchmarks;

/// <summary>A frame of a full puzzle board on the CPU beside the same drawing calls made straight on the canvas.</summary>
[MemoryDiagnoser]
public class BoardBenchmarks
{
    const int Width = 750, Height = 1334, Tiles = 190;

    static readonly string[] Foods = ["icon/pot", "icon/pan", "icon/cutlery", "icon/plate", "icon/gift", "icon/basket"];

    SKSurface surface = null!;
    SKPicture calls = null!;
    Loop loop = null!;

    [GlobalSetup]
    public void SetUp()
    {
        loop = new(new TestMachine(), typeof(BoardBenchmarks).Assembly);
        var board = new Node("board").Add<Canvas>().Node;
        for (var i = 0; i < Tiles; i++) AddTile(board, i);
        surface = SKSurface.Create(new SKImageInfo(Width, Height));
        // These frames come before the recording, so that it holds the calls of a scene that has
        // already run, not of its first frame.
        for (var i = 0; i < 10; i++) Frame();

        using var recorder = new SKPictureRecorder();
        Renderer.Draw(recorder.BeginRecording(new(0, 0, Width, Height)), Width, Height);
        calls = recorder.EndRecording();
    }

    [GlobalCleanup]
    public void CleanUp() => loop.Dispose();

    [Benchmark(Baseline = true)]
    public void SameCalls() => surface.Canvas.DrawPicture(calls);

    [Benchmark]
    public void Frame()
    {
        loop.Frame(1 / 60f);
        Renderer.Draw(surface.Canvas, Width, Height);
    }

    static void AddTile(Node board, int index)
    {
        // Ten columns 72 apart, rows 55 apart: index 37 lands at x = -324 + 7 * 72 = 180 and y =
        // 500 - 3 * 55 = 335. The tiles are larger than these steps and overlap.
        var tile = new Node("tile", board) { Size = new(75, 125), Position = new(-324 + index % 10 * 72, 500 - index / 10 * 55) }.Add<Image>();
        tile.Sprite = Resources.Get<Sprite>("ui/card");
        var food = new Node("food", tile.Node) { Size = new(65, 65) }.Add<Image>();
        food.Sprite = Resources.Get<Sprite>(Foods[index % Foods.Length]);
        if (index % 3 > 0) tile.Tint = food.Tint = new(0.75f, 0.88f, 1);
    }
}
