namespace Engine;

/// <summary>Default effects of a graphic.</summary>
public sealed record Material
{
    public Color Tint { get; init; } = Color.White;
    public float Brightness { get; init; }
    public Color Mask { get; init; } = Color.White;
    public float MaskAmount { get; init; }
}
