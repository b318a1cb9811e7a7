using SkiaSharp;

namespace Engine;

/// <summary>
/// On the CPU turned pictures cost five times as much as straight ones, and figures consist of them. So each is painted into a picture
/// of its own on every second frame and copied to its present place in between; half of them take turns with the others.
/// </summary>
sealed class FigurePictures
{
    readonly KeptPictures<FigureSlice, Posed> pictures = new();
    readonly Painter inside = new();
    bool isNextOdd;

    public void BeginFrame() => pictures.BeginFrame();

    /// <param name="toScreen">From the figure's own units.</param>
    /// <returns>False while the figure changes its size, costume or colour, and when it is larger than the canvas.</returns>
    public bool TryDraw(Painter painter, FigureSlice slice, in Matrix3x2 toScreen)
    {
        var (posed, frame) = (pictures.For(slice), pictures.Frame);
        posed.IsOdd ??= isNextOdd = !isNextOdd;
        painter.Place(toScreen);
        var (look, origin) = (slice.LookFor(painter, toScreen), painter.Origin);
        if (posed.Look != look)
        {
            (posed.Look, posed.PaintedFrame) = (look, 0);
            return false;
        }
        if (posed.PaintedFrame < frame - 1 || frame % 2 == 1 == posed.IsOdd)
        {
            var area = SKRectI.Ceiling(slice.AreaOn(painter, toScreen), outwards: true);
            var canvas = painter.Canvas.DeviceClipBounds;
            if (area.IsEmpty || area.Width > canvas.Width || area.Height > canvas.Height)
            {
                posed.PaintedFrame = 0;
                return false;
            }
            posed.Begin(inside, painter, area);
            slice.Paint(inside, toScreen);
            (posed.PaintedFrame, posed.Origin) = (frame, origin);
        }
        // By whole pixels: sampled between them, it would be blurred on every second frame.
        painter.Copy(posed.Sheet!.Image, posed.Corner.X + MathF.Round(origin.X - posed.Origin.X), posed.Corner.Y + MathF.Round(origin.Y - posed.Origin.Y));
        return true;
    }

    sealed class Posed : KeptPicture
    {
        public bool? IsOdd { get; set; }
        public FigureLook Look { get; set; }
        public int PaintedFrame { get; set; }

        /// <summary>Where the figure's own zero lay when it was painted, in pixels.</summary>
        public SKPoint Origin { get; set; }
    }
}
