using SkiaSharp;

namespace Engine;

/// <summary>A picture with its border, margin, pivot and pixels per unit.</summary>
public sealed record Sprite(string Name, Picture Picture)
{
    const float Rounding = 0.01f;

    public float PixelsPerUnit { get; init; } = 1;

    /// <summary>What keeps its size when the picture is stretched, in units from the node's edge.</summary>
    public Edges Border { get; init; }

    /// <summary>How far the picture reaches beyond its node.</summary>
    public Edges Margin { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>In canvas units, without its margin.</summary>
    public Vector2 Size => new(
        Picture.Width / PixelsPerUnit - Margin.Left - Margin.Right,
        Picture.Height / PixelsPerUnit - Margin.Top - Margin.Bottom);

    /// <summary>Frames stretch inside their border, all else keeps its proportions.</summary>
    public bool IsFrame => Border != default;

    /// <summary>What the picture covers on the area of its node: a frame fills it, a whole picture is fitted into it; both reach over it by their margin.</summary>
    internal SKRect OuterOf(SKRect area)
    {
        if (IsFrame)
        {
            var shrink = ShrinkIn(area);
            return new(area.Left - Margin.Left * shrink, area.Top - Margin.Top * shrink, area.Right + Margin.Right * shrink, area.Bottom + Margin.Bottom * shrink);
        }
        var size = Size;
        var scale = new Vector2(area.Width / size.X, area.Height / size.Y);
        // A picture's size is rounded to pixels: where it nearly fits it fits, and leaves no gap beside its neighbour.
        if (Math.Abs(scale.X / scale.Y - 1) > Rounding) scale = new(Math.Min(scale.X, scale.Y));
        float left = area.MidX - (size.X / 2 + Margin.Left) * scale.X, top = area.MidY - (size.Y / 2 + Margin.Top) * scale.Y;
        return new(left, top, left + Picture.Width / PixelsPerUnit * scale.X, top + Picture.Height / PixelsPerUnit * scale.Y);
    }

    internal void Paint(Painter painter, SKRect area, in Effect effect)
    {
        var outer = OuterOf(area);
        if (!IsFrame)
        {
            painter.Draw(Picture, new(0, 0, Picture.Width, Picture.Height), outer, effect);
            return;
        }
        var shrink = ShrinkIn(area);
        ReadOnlySpan<float> sourceX = [0, (Margin.Left + Border.Left) * PixelsPerUnit, Picture.Width - (Margin.Right + Border.Right) * PixelsPerUnit, Picture.Width];
        ReadOnlySpan<float> sourceY = [0, (Margin.Top + Border.Top) * PixelsPerUnit, Picture.Height - (Margin.Bottom + Border.Bottom) * PixelsPerUnit, Picture.Height];
        ReadOnlySpan<float> targetX = [outer.Left, area.Left + Border.Left * shrink, area.Right - Border.Right * shrink, outer.Right];
        ReadOnlySpan<float> targetY = [outer.Top, area.Top + Border.Top * shrink, area.Bottom - Border.Bottom * shrink, outer.Bottom];
        painter.DrawCells(Picture, shrink / PixelsPerUnit, sourceX, sourceY, targetX, targetY, effect);
    }

    /// <summary>An area smaller than the border shrinks it, on all sides alike: a pill stays a pill.</summary>
    float ShrinkIn(SKRect area) => Math.Min(1, Math.Min(
        area.Width / Math.Max(1, Border.Left + Border.Right), area.Height / Math.Max(1, Border.Top + Border.Bottom)));
}
