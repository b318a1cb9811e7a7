namespace Engine;

/// <summary>Looks at what lies outside canvases.</summary>
public sealed class Camera
{
    float? halfHeight;

    /// <summary>World units from the middle to the upper edge; as long as it is not set, the world matches the canvas.</summary>
    public float HalfHeight
    {
        get => halfHeight ?? Screen.Height / 2 / Node.UnitsPerWorld;
        set => halfHeight = value;
    }

    public Vector2 Position { get; set; }

    /// <summary>Canvas units in one world unit.</summary>
    float Zoom => Screen.Height / 2 / HalfHeight;

    internal Matrix3x2 Matrix => new(Zoom, 0, 0, Zoom, -Position.X * Zoom, -Position.Y * Zoom);

    /// <summary>Canvas units from the canvas centre.</summary>
    public Vector2 ToScreen(Vector2 world) => (world - Position) * Zoom;

    public Vector2 ToWorld(Vector2 screen) => screen / Zoom + Position;
}
