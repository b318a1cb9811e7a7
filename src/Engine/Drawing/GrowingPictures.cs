using SkiaSharp;

namespace Engine;

/// <summary>
/// A large picture that breathes has another size on each frame, and scaling is what costs the CPU most. It is painted anew only when
/// one of its edges has moved by half a pixel.
/// </summary>
sealed class GrowingPictures
{
    /// <summary>In pixels. What moves faster would rarely be used twice.</summary>
    const float MostSlack = 0.5f, MostAFrame = 0.25f;

    /// <summary>In pixels: smaller ones are painted in no time.</summary>
    const int LeastArea = 40_000;

    readonly KeptPictures<Graphic, Grown> pictures = new();
    readonly Painter inside = new();

    public void BeginFrame() => pictures.BeginFrame();

    /// <param name="painter">Its space is that of the graphic, and not turned.</param>
    /// <returns>False if the sprite has to be painted as it is.</returns>
    public bool TryDraw(Painter painter, Graphic graphic, Sprite sprite, SKRect area, in Effect effect)
    {
        var outer = painter.ToPixels(sprite.OuterOf(area));
        var canvas = painter.Canvas.DeviceClipBounds;
        if (outer.Width * outer.Height < LeastArea || outer.Width > canvas.Width || outer.Height > canvas.Height) return false;
        var grown = pictures.For(graphic);
        var isSlow = Distance(outer, grown.LastOuter) < MostAFrame;
        grown.LastOuter = outer;
        if (!isSlow) return false;
        var look = new GrownLook(sprite, effect with { Factor = effect.Factor with { W = 1 } }, painter.IsMirrored);
        if (grown.Look != look || Distance(outer, grown.Outer) >= MostSlack)
        {
            grown.Begin(inside, painter, SKRectI.Ceiling(outer, outwards: true));
            sprite.Paint(inside, area, look.Effect);
            (grown.Look, grown.Outer) = (look, outer);
        }
        painter.Copy(grown.Sheet!.Image, grown.Corner.X, grown.Corner.Y, effect.Factor.W);
        return true;
    }

    /// <summary>How far the edges lie apart that do so most.</summary>
    static float Distance(SKRect a, SKRect b) => Math.Max(
        Math.Max(Math.Abs(a.Left - b.Left), Math.Abs(a.Right - b.Right)),
        Math.Max(Math.Abs(a.Top - b.Top), Math.Abs(a.Bottom - b.Bottom)));

    readonly record struct GrownLook(Sprite? Sprite, Effect Effect, bool IsMirrored);

    sealed class Grown : KeptPicture
    {
        public GrownLook Look { get; set; }
        public SKRect LastOuter { get; set; }

        /// <summary>What it covered when it was painted, in pixels.</summary>
        public SKRect Outer { get; set; }
    }
}
