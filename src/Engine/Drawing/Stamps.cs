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

    /// <summary>All together may cover the canvas so many times.</summary>
    const int MostLayers = 24;

    readonly Dictionary<StampKey, Stamp> stamps = [];
    readonly List<StampKey> old = [];
    readonly Painter painter = new(), painterBeside = new();
    readonly Gate oneByOne = new();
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
        return stamp.Image = Make(painter, key, area);
    }

    /// <summary>One after the other, by another thread; until then the sprite is painted each time.</summary>
    async Task MakeBeside(Stamp stamp, StampKey key, SKRect area)
    {
        stamp.IsBeingMade = true;
        using var work = Loop.Work();
        using (await oneByOne.Enter()) stamp.Image = await Task.Run(() => Make(painterBeside, key, area));
        stamp.IsBeingMade = false;
    }

    static SKImage Make(Painter painter, in StampKey key, SKRect area)
    {
        // Painted at twice the size and averaged, so that fine detail neither flickers nor blurs.
        using var surface = SKSurface.Create(Picture.Form(key.Width * 2, key.Height * 2));
        surface.Canvas.Clear();
        painter.Begin(surface.Canvas, 1, default);
        var outer = key.Sprite.OuterOf(area);
        var isMirrored = key.ScaleX < 0;
        float scaleX = key.Width * 2 / outer.Width * (isMirrored ? -1 : 1), scaleY = key.Height * 2 / outer.Height;
        painter.Place(
            new SKMatrix(scaleX, 0, -(isMirrored ? outer.Right : outer.Left) * scaleX, 0, scaleY, -outer.Top * scaleY, 0, 0, 1),
            MathF.Sqrt(Math.Abs(key.ScaleX * key.ScaleY)) * 2);
        key.Sprite.Paint(painter, area, key.Effect);
        using var large = surface.Snapshot();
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
