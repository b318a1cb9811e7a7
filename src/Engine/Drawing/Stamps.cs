using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>A picture as it comes out: in pixels of the window, with its colour effect but without its alpha.</summary>
readonly record struct StampKey(Sprite Sprite, int Width, int Height, float ScaleX, float ScaleY, Effect Effect);

/// <summary>
/// On the CPU scaling costs ten times as much as copying, and a colour matrix ten times as much again:
/// whatever looks the same for a few frames is kept ready to be copied.
/// </summary>
sealed class Stamps
{
    const int FramesUntilMade = 3, FramesUntilForgotten = 300, FramesUntilReplaced = 60;
    const int MostPixelsAFrame = 100_000;

    /// <summary>Larger ones would hold up the frame.</summary>
    const int MostPixelsInFrame = 40_000;

    /// <summary>Painted at twice the size and averaged, fine detail neither flickers nor blurs.</summary>
    const int Larger = 2;

    /// <summary>All together may cover the canvas so many times.</summary>
    const int MostLayers = 24;

    readonly Dictionary<StampKey, Stamp> stamps = [];
    readonly List<StampKey> old = [];
    readonly Painter painter = new(), painterBeside = new();
    readonly Gate oneByOne = new();

    /// <summary>The small ones are all painted on the same memory: fresh one costs the system more than the painting.</summary>
    readonly byte[] room = GC.AllocateArray<byte>(MostPixelsInFrame * Larger * Larger * 4, pinned: true);

    long pixels, mostPixels;
    int pixelsLeft;
    int frame;
    bool isFull;

    /// <param name="canvas">Its size in pixels.</param>
    public void BeginFrame(SKSizeI canvas)
    {
        frame++;
        pixelsLeft = MostPixelsAFrame;
        mostPixels = (long)MostLayers * canvas.Width * canvas.Height;
        if (frame % FramesUntilForgotten == 0 || isFull) Forget(isFull ? FramesUntilReplaced : FramesUntilForgotten);
        isFull = false;
    }

    /// <param name="area">That of the sprite's node, in its own space.</param>
    /// <returns>Null as long as it does not pay.</returns>
    public SKImage? Get(in StampKey key, SKRect area)
    {
        if (!stamps.TryGetValue(key, out var stamp)) stamps[key] = stamp = new();
        if (stamp.LastFrame != frame) (stamp.LastFrame, stamp.Frames) = (frame, stamp.Frames + 1);
        if (stamp.Image is not null || stamp.IsBeingMade || stamp.Frames < FramesUntilMade) return stamp.Image;
        var size = key.Width * key.Height;
        isFull |= pixels + size > mostPixels;
        if (isFull || size <= MostPixelsInFrame && size > pixelsLeft) return null;
        pixels += size;
        if (size > MostPixelsInFrame)
        {
            MakeBeside(stamp, key, area).Forget();
            return null;
        }
        pixelsLeft -= size;
        var form = FormOf(key);
        using var surface = SKSurface.Create(form, Marshal.UnsafeAddrOfPinnedArrayElement(room, 0), form.RowBytes);
        return stamp.Image = Make(surface, painter, key, area);
    }

    /// <summary>One after the other, by another thread. The sprite is painted each time until a later frame, however quick that was.</summary>
    async Task MakeBeside(Stamp stamp, StampKey key, SKRect area)
    {
        stamp.IsBeingMade = true;
        using var work = Loop.Work();
        using (await oneByOne.Enter()) stamp.Image = await Task.Run(() =>
        {
            using var surface = SKSurface.Create(FormOf(key));
            return Make(surface, painterBeside, key, area);
        }).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
        stamp.IsBeingMade = false;
    }

    static SKImageInfo FormOf(in StampKey key) => Picture.Form(key.Width * Larger, key.Height * Larger);

    static SKImage Make(SKSurface surface, Painter painter, in StampKey key, SKRect area)
    {
        surface.Canvas.Clear();
        painter.Begin(surface.Canvas, 1, default);
        var outer = key.Sprite.OuterOf(area);
        var isMirrored = key.ScaleX < 0;
        float scaleX = key.Width * Larger / outer.Width * (isMirrored ? -1 : 1), scaleY = key.Height * Larger / outer.Height;
        painter.Place(
            new SKMatrix(scaleX, 0, -(isMirrored ? outer.Right : outer.Left) * scaleX, 0, scaleY, -outer.Top * scaleY, 0, 0, 1),
            MathF.Sqrt(Math.Abs(key.ScaleX * key.ScaleY)) * Larger);
        key.Sprite.Paint(painter, area, key.Effect);
        using var large = Sheet.Of(surface.Canvas);
        return new Picture(large).Half().Image;
    }

    void Forget(int framesUnused)
    {
        foreach (var (key, stamp) in stamps)
            if (stamp.LastFrame < frame - framesUnused && !stamp.IsBeingMade) old.Add(key);
        foreach (var key in old)
        {
            if (stamps[key].Image is { } image)
            {
                pixels -= key.Width * key.Height;
                image.Dispose();
            }
            stamps.Remove(key);
        }
        old.Clear();
    }

    sealed class Stamp
    {
        public SKImage? Image { get; set; }
        public int LastFrame { get; set; }
        public int Frames { get; set; }
        public bool IsBeingMade { get; set; }
    }
}
