namespace Engine;

/// <summary>How a picture sits on its node: pixels per unit, border and margin in units, and the pivot.</summary>
public sealed record SpriteShape
{
    public static readonly SpriteShape Plain = new();

    public float PixelsPerUnit { get; init; } = 1;
    public Edges Border { get; init; }
    public Edges Margin { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);
}
