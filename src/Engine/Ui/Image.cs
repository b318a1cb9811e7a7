using SkiaSharp;

namespace Engine;

/// <summary>A picture in a canvas. Whole pictures keep their proportions; frames stretch inside their border.</summary>
public class Image : Graphic, IMeasured
{
    SKPath? slice;
    (float, SKRect) sliceOf;

    [Setting]
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            value?.Picture.Wake();
            Node?.ChangeOwnSize();
        }
    }

    /// <summary>Repeats the picture at its own size instead of stretching it.</summary>
    [Setting] public bool Tile { get; set; }
    [Setting] public Fill Fill { get; set; } = Fill.Whole;

    /// <summary>The picture has no sharp edge anywhere: drawing it large and turned may be rougher and faster.</summary>
    [Setting] public bool Soft { get; set; }

    /// <summary>Shown in place of the sprite while set.</summary>
    public Sprite? OverrideSprite { get; set; }

    /// <summary>What is shown now.</summary>
    internal virtual Sprite? Shown => OverrideSprite ?? Sprite;

    internal override Picture? Picture => Shown?.Picture;

    Vector2? IMeasured.Measure(float? width, float? height) => Measure(width, height);

    internal virtual Vector2? Measure(float? width, float? height)
    {
        if (Sprite is null or { IsFrame: true } || Tile) return null;
        var size = Sprite.Size;
        return width is not null ? new(width.Value, size.Y * width.Value / size.X)
            : height is not null ? new(size.X * height.Value / size.Y, height.Value)
            : size;
    }

    internal override void Draw(Painter painter) => DrawPicture(painter, Effect);

    internal void DrawPicture(Painter painter, in Effect effect)
    {
        if (Fill.Direction != FillDirection.Whole)
        {
            if (Fill.Share <= 0) return;
            painter.Canvas.Save();
            ClipToFill(painter.Canvas, Painter.AreaOf(Node));
        }
        DrawShown(painter, Painter.AreaOf(Node), effect);
        if (Fill.Direction != FillDirection.Whole) painter.Canvas.Restore();
    }

    /// <summary>Without a picture an image draws nothing.</summary>
    internal virtual void DrawShown(Painter painter, SKRect area, in Effect effect)
    {
        if (Shown is not { } sprite) return;
        if (Tile) painter.DrawTiles(sprite, area, 1, effect);
        else if (Soft) painter.DrawSoft(sprite, area, effect);
        else painter.Draw(sprite, area, effect);
    }

    /// <summary>Cuts along the axis of the fill only, so that soft edges at the sides stay.</summary>
    void ClipToFill(SKCanvas canvas, SKRect area)
    {
        const float Far = 1000;
        var share = Math.Min(Fill.Share, 1);
        if (Fill.Direction == FillDirection.Round)
        {
            if (share == 1) return;
            if (slice is null || (share, area) != sliceOf) (slice, sliceOf) = (Slice(area, share), (share, area));
            canvas.ClipPath(slice, SKClipOperation.Intersect, antialias: true);
            return;
        }
        var (width, height) = (area.Width * share, area.Height * share);
        canvas.ClipRect(Fill.Direction switch
        {
            FillDirection.Right => new(area.Left - Far, area.Top - Far, area.Left + width + (share == 1 ? Far : 0), area.Bottom + Far),
            FillDirection.Left => new(area.Right - width - (share == 1 ? Far : 0), area.Top - Far, area.Right + Far, area.Bottom + Far),
            FillDirection.Up => new(area.Left - Far, area.Bottom - height - (share == 1 ? Far : 0), area.Right + Far, area.Bottom + Far),
            _ => new(area.Left - Far, area.Top - Far, area.Right + Far, area.Top + height + (share == 1 ? Far : 0)),
        }, SKClipOperation.Intersect, antialias: true);
    }

    static SKPath Slice(SKRect area, float share)
    {
        var radius = area.Width + area.Height;
        using var path = new SKPathBuilder();
        path.MoveTo(area.MidX, area.MidY);
        path.ArcTo(new(area.MidX - radius, area.MidY - radius, area.MidX + radius, area.MidY + radius), -90, 360 * share, false);
        path.Close();
        return path.Detach();
    }
}
