using SkiaSharp;

namespace Studio.Clay;

/// <summary>A parallel camera: turned about y, then tilted down. The target lies at the given place of the picture.</summary>
public sealed record Viewpoint(float Yaw, float Pitch, float PixelsPerUnit, Vector3 Target, float X, float Y)
{
    public Vector3 Right { get; } = ((V8)Vector3.UnitX).TurnY(Yaw)[0];
    public Vector3 Forward { get; } = ((V8)new Vector3(0, -MathF.Sin(Pitch), -MathF.Cos(Pitch))).TurnY(Yaw)[0];
    public Vector3 Up { get; } = ((V8)new Vector3(0, MathF.Cos(Pitch), -MathF.Sin(Pitch))).TurnY(Yaw)[0];

    /// <summary>Turns a direction given as the viewer sees it (right, up, towards the viewer) into the model's space.</summary>
    public Vector3 FromView(Vector3 seen) => Vector3.Normalize(Right * seen.X + Up * seen.Y - Forward * seen.Z);

    public SKPoint Project(Vector3 point)
    {
        var way = point - Target;
        return new(X + Vector3.Dot(way, Right) * PixelsPerUnit, Y - Vector3.Dot(way, Up) * PixelsPerUnit);
    }
}
