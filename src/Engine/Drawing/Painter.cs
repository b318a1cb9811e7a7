using SkiaSharp;

namespace Engine;

/// <summary>Draws on one canvas: each node in its own space, its pivot at 0 and y down.</summary>
sealed class Painter
{
    readonly Dictionary<Effect, SKColorFilter> filters = [];
    readonly SKPaint picturePaint = new();
    readonly SKPaint fillPaint = new() { IsAntialias = true };
    readonly Backdrop backdrop = new();
    Stamps? stamps;
    Shortcuts? shortcuts;
    Ground? ground;
    Graphic? graphic;
    SKCanvas canvas = null!;
    SKMatrix matrix;
    float middleX, middleY, zoom, alphaOfLayer;
    bool isSteady, isStill, isLive;

    /// <summary>Whoever takes it may draw on it: then the ground lies there.</summary>
    public SKCanvas Canvas
    {
        get
        {
            if (ground is not null) EndGround();
            return canvas;
        }
    }
    public TextPainter Texts { get; } = new();

    /// <summary>The product of the alphas down to the node that is drawn.</summary>
    public float Alpha { get; set; }

    /// <summary>Pixels in one unit of the node that is drawn.</summary>
    public float Scale { get; private set; }

    /// <summary>Where the current space has its zero, in pixels.</summary>
    public SKPoint Origin => new(matrix.TransX, matrix.TransY);

    public bool IsMirrored => matrix.ScaleX < 0;

    /// <summary>Or upside down.</summary>
    bool IsTurned => matrix is not { SkewX: 0, SkewY: 0, ScaleY: > 0 };

    /// <summary>In pixels; what lies outside is skipped.</summary>
    public SKRect Visible { get; set; }

    /// <param name="pixelsPerUnit">Pixels in one canvas unit.</param>
    /// <param name="middle">Where the canvas centre lies, in pixels.</param>
    /// <param name="stamps">For a canvas on the CPU that shows frame after frame.</param>
    /// <param name="shortcuts">The same, if only the eye must be content. They have begun the ground.</param>
    public void Begin(SKCanvas canvas, float pixelsPerUnit, Vector2 middle, Stamps? stamps = null, Shortcuts? shortcuts = null)
    {
        (this.canvas, ground) = (canvas, shortcuts?.Ground);
        (this.stamps, this.shortcuts) = (stamps, shortcuts);
        (zoom, middleX, middleY) = (pixelsPerUnit, middle.X, middle.Y);
        (Alpha, isSteady, isLive) = (1, false, shortcuts is not null);
        Visible = canvas.DeviceClipBounds;
        stamps?.BeginFrame(canvas.DeviceClipBounds.Size);
        if (shortcuts is null) return;
        shortcuts.BeginFrame(canvas.DeviceClipBounds);
        backdrop.Prepare(canvas.DeviceClipBounds.Width, canvas.DeviceClipBounds.Height);
    }

    /// <summary>Goes on in the space of another painter, on a canvas that covers a part of its own.</summary>
    /// <param name="corner">The part's upper left one.</param>
    public void BeginPart(SKCanvas canvas, Painter whole, SKPointI corner)
    {
        Begin(canvas, whole.zoom, new(whole.middleX - corner.X, whole.middleY - corner.Y));
        isLive = whole.isLive;
        Place(whole.matrix with { TransX = whole.matrix.TransX - corner.X, TransY = whole.matrix.TransY - corner.Y }, whole.Scale);
    }

    /// <summary>Whether all that lies below a node would be covered by the picture of a blur.</summary>
    public bool IsCovered(Node node) => shortcuts?.Blur.Awaited is { } blur && !blur.Node.IsWithin(node);

    /// <summary>A picture on the area of its node.</summary>
    public void Draw(Sprite sprite, SKRect area, in Effect effect)
    {
        if (area.Width <= 0 || area.Height <= 0 || IsOutside(sprite.OuterOf(area))) return;
        if (stamps is not null && isSteady && DrawStamp(stamps, sprite, area, effect)) return;
        if (shortcuts is not null && !isSteady && !IsTurned && graphic is not null && shortcuts.Growing.TryDraw(this, graphic, sprite, area, effect)) return;
        sprite.Paint(this, area, effect);
    }

    /// <summary>A picture that is soft all over: without smoothing, turned ones cost the CPU half, and nobody sees it.</summary>
    public void DrawSoft(Sprite sprite, SKRect area, in Effect effect)
    {
        var outer = sprite.OuterOf(area);
        if (Canvas.Context is not null || !IsTurned) Draw(sprite, area, effect);
        else if (!IsOutside(outer)) Draw(sprite.Picture, new(0, 0, sprite.Picture.Width, sprite.Picture.Height), outer, effect, isSoft: true, SKFilterMode.Nearest);
    }

    /// <summary>A part of a picture, given in its pixels, on a rectangle of the current space.</summary>
    /// <param name="isSoft">Its edge is clear anyway: turned pictures are drawn twice as fast then.</param>
    public void Draw(Picture picture, SKRect source, SKRect target, in Effect effect, bool isSoft = false, SKFilterMode filter = SKFilterMode.Linear)
    {
        var share = Reduce(ref picture, source.Width / (target.Width * Scale));
        if (share < 1) source = new(source.Left * share, source.Top * share, source.Right * share, source.Bottom * share);
        var paint = PaintFor(effect);
        // Upright edges stay hard: pictures that lie side by side then share no half-covered pixel.
        paint.IsAntialias = !isSoft && IsTurned;
        Canvas.DrawImage(picture.Image, source, target, new SKSamplingOptions(filter), paint);
    }

    /// <summary>What lies ready, at a place in whole pixels.</summary>
    public void Copy(SKImage picture, float left, float top, float alpha = 1)
    {
        var paint = PaintFor(Effect.None with { Factor = new(1, 1, 1, alpha) });
        paint.IsAntialias = false;
        Canvas.ResetMatrix();
        Canvas.DrawImage(picture, left, top, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        Canvas.SetMatrix(matrix);
    }

    /// <summary>Draws a part of a figure.</summary>
    public void Draw(FigureSlice slice, in Matrix3x2 toScreen)
    {
        if (shortcuts is not null && shortcuts.Figures.TryDraw(this, slice, toScreen)) return;
        // It fades as one: otherwise each piece would shine through those before it.
        var isFading = Alpha < 1;
        if (isFading) BeginLayer(slice.AreaOn(this, toScreen));
        slice.Paint(this, toScreen);
        if (isFading) EndLayer();
    }

    /// <summary>The nine cells of a frame.</summary>
    /// <param name="unit">Units of the current space in one pixel of the frame's corners.</param>
    public void DrawCells(
        Picture picture, float unit, ReadOnlySpan<float> sourceX, ReadOnlySpan<float> sourceY,
        ReadOnlySpan<float> targetX, ReadOnlySpan<float> targetY, in Effect effect)
    {
        var share = Reduce(ref picture, 1 / (unit * Scale));
        var paint = PaintFor(effect);
        // Without smoothing each pixel belongs to exactly one cell: no seam shows.
        paint.IsAntialias = false;
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
            {
                var source = new SKRect(sourceX[x] * share, sourceY[y] * share, sourceX[x + 1] * share, sourceY[y + 1] * share);
                var target = new SKRect(targetX[x], targetY[y], targetX[x + 1], targetY[y + 1]);
                if (source.Width > 0 && source.Height > 0 && target.Width > 0 && target.Height > 0)
                    Canvas.DrawImage(picture.Image, source, target, new SKSamplingOptions(SKFilterMode.Linear), paint);
            }
    }

    /// <summary>A picture again and again at its own size, from the upper left corner.</summary>
    public void DrawTiles(Sprite sprite, SKRect area, float unitsPerUnit, in Effect effect)
    {
        var size = sprite.Size * unitsPerUnit;
        if (size.X <= 0 || size.Y <= 0) return;
        Canvas.Save();
        Canvas.ClipRect(area);
        for (var top = area.Top; top < area.Bottom; top += size.Y)
            for (var left = area.Left; left < area.Right; left += size.X)
                Draw(sprite, SKRect.Create(left, top, size.X, size.Y), effect);
        Canvas.Restore();
    }

    public void Fill(SKRect area, Color color, float corner = 0)
    {
        fillPaint.ColorF = ToSkia(color.WithAlpha(color.A * Alpha));
        if (corner == 0) Canvas.DrawRect(area, fillPaint);
        else Canvas.DrawRoundRect(area, corner, corner, fillPaint);
    }

    public void Ring(SKRect area, Color color, float width, float corner)
    {
        fillPaint.ColorF = ToSkia(color);
        (fillPaint.Style, fillPaint.StrokeWidth) = (SKPaintStyle.Stroke, width);
        Canvas.DrawRoundRect(area, corner, corner, fillPaint);
        fillPaint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Blurs what has been drawn so far.</summary>
    /// <param name="sigma">In canvas units.</param>
    public void BlurBackdrop(Blur blur, float sigma)
    {
        if (Canvas.DeviceClipBounds.IsEmpty) return;
        if (shortcuts is not null && shortcuts.Blur.TryDraw(blur, Canvas)) return;
        backdrop.Blur(Canvas, sigma * zoom);
        shortcuts?.Blur.Take(blur, Canvas);
    }

    /// <summary>Draws what lies over the contents of a node.</summary>
    public void DrawFront(IFrontDrawable drawable, Node node, float alpha)
    {
        Alpha = alpha;
        Place(node.ToScreen);
        drawable.DrawFront(this);
    }

    /// <summary>Lets only an area of the current space show until the canvas is restored.</summary>
    public void Clip(SKRect area)
    {
        Canvas.Save();
        Canvas.ClipRect(area, SKClipOperation.Intersect, antialias: true);
        var clipped = matrix.MapRect(area);
        Visible = Visible.IntersectsWithInclusive(clipped) ? SKRect.Intersect(Visible, clipped) : SKRect.Empty;
    }

    /// <summary>From a node's own space, with y up, to the pixels.</summary>
    public void Place(in Matrix3x2 toScreen) => Place(
        new SKMatrix(
            zoom * toScreen.M11, -zoom * toScreen.M21, middleX + zoom * toScreen.M31,
            -zoom * toScreen.M12, zoom * toScreen.M22, middleY - zoom * toScreen.M32,
            0, 0, 1),
        zoom * MathF.Sqrt(MathF.Abs(toScreen.GetDeterminant())));

    /// <param name="toPixels">From a space with y down.</param>
    public void Place(in SKMatrix toPixels, float scale)
    {
        matrix = toPixels;
        Scale = scale;
        canvas.SetMatrix(toPixels);
    }

    /// <summary>Turns the current space left to right.</summary>
    public void Mirror() => Place(matrix with { ScaleX = -matrix.ScaleX, SkewY = -matrix.SkewY }, Scale);

    public SKPaint PaintFor(in Effect effect)
    {
        picturePaint.ColorF = new(1, 1, 1, Math.Clamp(effect.Factor.W * Alpha, 0, 1));
        picturePaint.ColorFilter = FilterFor(effect);
        return picturePaint;
    }

    public static SKColorF ToSkia(Color color) =>
        new(Math.Clamp(color.R, 0, 1), Math.Clamp(color.G, 0, 1), Math.Clamp(color.B, 0, 1), Math.Clamp(color.A, 0, 1));

    /// <summary>The node's rectangle in its own space with y down.</summary>
    public static SKRect AreaOf(Node node)
    {
        var (size, pivot) = (node.Size, node.Pivot);
        return new(-size.X * pivot.X, -size.Y * (1 - pivot.Y), size.X * (1 - pivot.X), size.Y * pivot.Y);
    }

    /// <summary>
    /// Takes the copy nearest in size, rather a little larger: sampling it loses neither detail nor calm. A frame that is gone in a
    /// moment does not wait until there is one.
    /// </summary>
    /// <returns>The size of the copy in that of the picture.</returns>
    float Reduce(ref Picture picture, float shrinking)
    {
        var halvings = shrinking <= 1 ? 0 : Math.Min((int)(MathF.Log2(shrinking) + 0.42f), picture.MostHalvings);
        if (isLive && !picture.IsReady(halvings)) return 1;
        picture = picture.Reduced(halvings);
        return 1f / (1 << halvings);
    }

    SKColorFilter? FilterFor(in Effect effect)
    {
        if (effect.KeepsColors) return null;
        var key = effect with { Factor = effect.Factor with { W = 1 } };
        if (filters.TryGetValue(key, out var filter)) return filter;
        if (filters.Count > 500) filters.Clear();
        return filters[key] = key.ToFilter();
    }

    /// <summary>Draws what stands on one node.</summary>
    public void Draw(IDrawable drawable, float alpha)
    {
        Alpha = alpha;
        var place = drawable.Node.ToScreen;
        Place(place);
        graphic = drawable as Graphic;
        if (graphic is not null)
        {
            var last = graphic.LastPlace;
            isSteady = last.M11 == place.M11 && last.M12 == place.M12 && last.M21 == place.M21 && last.M22 == place.M22;
            isStill = isSteady && IsWhole((place.M31 - last.M31) * zoom) && IsWhole((place.M32 - last.M32) * zoom);
            graphic.LastPlace = place;
        }
        drawable.Draw(this);
    }

    /// <summary>What moves by whole pixels, as lists do, may lie on whole pixels all the time.</summary>
    static bool IsWhole(float pixels) => Math.Abs(pixels - MathF.Round(pixels)) < 0.01f;

    /// <summary>Copies what has been made ready; false if there is nothing yet.</summary>
    bool DrawStamp(Stamps stamps, Sprite sprite, SKRect area, in Effect effect)
    {
        if (IsTurned || matrix.ScaleX == 0) return false;
        var outer = matrix.MapRect(sprite.OuterOf(area));
        // Edges are rounded, not sizes: neighbours that share one go on doing so.
        float left = MathF.Round(outer.Left), top = MathF.Round(outer.Top);
        int width = (int)(MathF.Round(outer.Right) - left), height = (int)(MathF.Round(outer.Bottom) - top);
        if (width < 1 || height < 1) return false;
        var key = new StampKey(sprite, width, height, matrix.ScaleX, matrix.ScaleY, effect with { Factor = effect.Factor with { W = 1 } });
        if (stamps.Get(key, area) is not { } image) return false;
        if (isStill && ground is not null)
        {
            ground.Add(image, left, top, Math.Clamp(effect.Factor.W * Alpha, 0, 1));
            return true;
        }
        var paint = PaintFor(Effect.None with { Factor = new(1, 1, 1, effect.Factor.W) });
        Canvas.ResetMatrix();
        // What stands still lies on whole pixels: sharper, and copied without any sampling.
        paint.IsAntialias = false;
        if (isStill) Canvas.DrawImage(image, left, top, new SKSamplingOptions(SKFilterMode.Nearest), paint);
        else Canvas.DrawImage(image, new SKRect(0, 0, width, height), outer, new SKSamplingOptions(SKFilterMode.Linear), paint);
        Canvas.SetMatrix(matrix);
        return true;
    }

    void EndGround()
    {
        var ended = ground!;
        ground = null;
        ended.End(canvas);
        canvas.SetMatrix(matrix);
    }

    /// <summary>How often the canvas has been saved.</summary>
    public int SaveCount => canvas.SaveCount;

    /// <summary>Back to an earlier state.</summary>
    public void Restore(int saved, SKRect visible)
    {
        canvas.RestoreToCount(saved);
        Visible = visible;
    }

    public bool IsOutside(SKRect area) => !Visible.IntersectsWith(ToPixels(area));

    public SKRect ToPixels(SKRect area) => matrix.MapRect(area);

    /// <summary>Draws what follows as one picture under the present alpha.</summary>
    /// <param name="area">What it covers, in pixels.</param>
    public void BeginLayer(SKRect area)
    {
        Canvas.ResetMatrix();
        Canvas.SaveLayer(area, PaintFor(Effect.None));
        alphaOfLayer = Alpha;
        Alpha = 1;
    }

    public void EndLayer()
    {
        Canvas.Restore();
        Alpha = alphaOfLayer;
    }
}
