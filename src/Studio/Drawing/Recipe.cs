using SkiaSharp;

namespace Studio.Drawing;

/// <summary>One picture: its node's size in canvas units and how it is painted, from the node's upper left corner.</summary>
public sealed record Recipe(string Name, SKSize Size, Action<SKCanvas> Paint)
{
    public Recipe(string name, float width, float height, Action<SKCanvas> paint) : this(name, new SKSize(width, height), paint) { }

    /// <summary>The four sides that keep their size when a frame stretches.</summary>
    public Edges Border { get; init; }

    /// <summary>How far shadows and glows reach beyond the node.</summary>
    public Edges Margin { get; init; }

    /// <summary>The point by which the picture is placed, in shares of the node, from its lower left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public float PixelsPerUnit { get; init; } = 2;

    public SpriteShape Shape => new() { PixelsPerUnit = PixelsPerUnit, Border = Border, Margin = Margin, Pivot = Pivot };

    /// <summary>The painted picture, margins included.</summary>
    public SKImage Draw()
    {
        float width = Margin.Left + Size.Width + Margin.Right, height = Margin.Top + Size.Height + Margin.Bottom;
        var pixels = new SKImageInfo((int)MathF.Ceiling(width * PixelsPerUnit), (int)MathF.Ceiling(height * PixelsPerUnit), SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(pixels);
        surface.Canvas.Scale(PixelsPerUnit);
        surface.Canvas.Translate(Margin.Left, Margin.Top);
        Paint(surface.Canvas);
        return surface.Snapshot();
    }
}
