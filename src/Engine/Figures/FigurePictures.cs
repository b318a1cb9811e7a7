using SkiaSharp;

namespace Engine;

/// <summary>
/// On the CPU turned pictures cost five times as much as straight ones, and figures consist of them. So each is painted into a picture
/// of its own on every second frame and copied to its present place in between; half of them take turns with the others.
/// </summary>
sealed class FigurePictures
{
    const int FramesUntilForgotten = 60;

    /// <summary>Room for the next steps, so that a walk does not need new surfaces again and again.</summary>
    const int SizeStep = 16;

    readonly Dictionary<FigureSlice, Kept> pictures = [];
    readonly List<FigureSlice> old = [];
    readonly Painter inside = new();
    int frame;
    bool isNextOdd;

    public void BeginFrame()
    {
        if (++frame % FramesUntilForgotten != 0) return;
        foreach (var (slice, kept) in pictures)
            if (kept.LastFrame < frame - FramesUntilForgotten) old.Add(slice);
        foreach (var slice in old)
        {
            pictures[slice].Surface?.Dispose();
            pictures.Remove(slice);
        }
        old.Clear();
    }

    /// <param name="painter">Its space is that of the figure.</param>
    /// <param name="toScreen">From the figure's own units.</param>
    /// <returns>False while the figure changes its size, costume or colour, and when it is larger than the canvas.</returns>
    public bool TryDraw(Painter painter, FigureSlice slice, in Matrix3x2 toScreen)
    {
        if (!pictures.TryGetValue(slice, out var kept)) pictures[slice] = kept = new() { IsOdd = isNextOdd = !isNextOdd };
        kept.LastFrame = frame;
        painter.Place(toScreen);
        var (look, origin) = (slice.LookFor(painter, toScreen), painter.Origin);
        if (kept.Look != look)
        {
            (kept.Look, kept.PaintedFrame) = (look, 0);
            return false;
        }
        if (kept.PaintedFrame < frame - 1 || frame % 2 == 1 == kept.IsOdd)
        {
            var area = SKRectI.Ceiling(slice.AreaOn(painter, toScreen), outwards: true);
            var canvas = painter.Canvas.DeviceClipBounds;
            if (area.IsEmpty || area.Width > canvas.Width || area.Height > canvas.Height) return false;
            Prepare(kept, area.Size);
            inside.BeginPart(kept.Canvas!, painter, area.Location);
            slice.Paint(inside, toScreen);
            (kept.PaintedFrame, kept.Corner, kept.Origin) = (frame, area.Location, origin);
        }
        // By whole pixels: sampled between them, it would be blurred on every second frame.
        painter.Copy(kept.Surface!, kept.Corner.X + MathF.Round(origin.X - kept.Origin.X), kept.Corner.Y + MathF.Round(origin.Y - kept.Origin.Y));
        return true;
    }

    static void Prepare(Kept kept, SKSizeI size)
    {
        if (kept.Size.Width < size.Width || kept.Size.Height < size.Height)
        {
            kept.Surface?.Dispose();
            kept.Size = new(RoundUp(Math.Max(size.Width, kept.Size.Width)), RoundUp(Math.Max(size.Height, kept.Size.Height)));
            kept.Surface = SKSurface.Create(Picture.Form(kept.Size.Width, kept.Size.Height));
            kept.Canvas = kept.Surface.Canvas;
        }
        kept.Canvas!.Clear();
    }

    static int RoundUp(int size) => (size + SizeStep - 1) / SizeStep * SizeStep;

    sealed class Kept
    {
        public required bool IsOdd { get; init; }
        public FigureLook Look { get; set; }
        public int LastFrame { get; set; }
        public int PaintedFrame { get; set; }
        public SKSurface? Surface { get; set; }
        public SKCanvas? Canvas { get; set; }
        public SKSizeI Size { get; set; }

        /// <summary>Where the picture and the figure's origin lay when it was painted, in pixels.</summary>
        public SKPointI Corner { get; set; }
        public SKPoint Origin { get; set; }
    }
}
