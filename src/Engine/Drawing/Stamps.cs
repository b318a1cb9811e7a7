using SkiaSharp;

namespace Engine;

/// <summary>A picture as it comes out: in pixels of the window, with its colour effect but without its alpha.</summary>
readonly record struct StampKey(Sprite Sprite, int Width, int Height, float Scale, bool IsMirrored, Effect Effect);

/// <summary>
/// On the CPU scaling costs ten times as much as copying, and a colour matrix ten times as much again:
/// whatever looks the same for a few frames is kept ready to be copied.
/// </summary>
sealed class Stamps
{
    const int FramesUntilMade = 3, FramesUntilForgotten = 300;
    const int MostPixelsAFrame = 700_000;
    const long MostPixels = 24_000_000;

    readonly Dictionary<StampKey, Stamp> stamps = [];
    readonly List<StampKey> old = [];
    readonly Painter painter = new();
    long pixels;
    int pixelsLeft;
    int frame;

    public void BeginFrame()
    {
        frame++;
        pixelsLeft = MostPixelsAFrame;
        if (frame % FramesUntilForgotten == 0 || pixels > MostPixels) Forget();
    }

    /// <param name="area">That of the sprite's node, in its own space.</param>
    /// <returns>Null as long as it does not pay.</returns>
    public SKImage? Get(in StampKey key, SKRect area)
    {
        if (!stamps.TryGetValue(key, out var stamp)) stamps[key] = stamp = new();
        if (stamp.LastFrame != frame) (stamp.LastFrame, stamp.Frames) = (frame, stamp.Frames + 1);
        int size = key.Width * key.Height;
        if (stamp.Image is not null || stamp.Frames < FramesUntilMade || size > pixelsLeft && pixelsLeft < MostPixelsAFrame || pixels + size > MostPixels) return stamp.Image;
        pixelsLeft -= size;
        pixels += size;
        return stamp.Image = Make(key, area);
    }

    SKImage Make(in StampKey key, SKRect area)
    {
        // Painted at twice the size and averaged, so that fine detail neither flickers nor blurs.
        using var surface = SKSurface.Create(Picture.Form(key.Width * 2, key.Height * 2));
        surface.Canvas.Clear();
        painter.Begin(surface.Canvas, 1, default);
        var outer = key.Sprite.OuterOf(area);
        float scaleX = key.Width * 2 / outer.Width * (key.IsMirrored ? -1 : 1), scaleY = key.Height * 2 / outer.Height;
        painter.Place(new SKMatrix(scaleX, 0, -(key.IsMirrored ? outer.Right : outer.Left) * scaleX, 0, scaleY, -outer.Top * scaleY, 0, 0, 1), key.Scale * 2);
        key.Sprite.Paint(painter, area, key.Effect);
        return new Picture(surface.Snapshot()).Half().Image;
    }

    void Forget()
    {
        foreach (var (key, stamp) in stamps)
            if (stamp.LastFrame < frame - (pixels > MostPixels ? 1 : FramesUntilForgotten)) old.Add(key);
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
    }
}
