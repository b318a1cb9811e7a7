/*
 * Runs the same vector arithmetic on eight points in parallel, one per lane of its three F8
 * values; a single Vector3 goes in by conversion and can be read back from a lane.
 */
namespace Studio.Clay;

/// <summary>Eight points or directions at once.</summary>
public readonly struct V8(F8 x, F8 y, F8 z)
{
    public readonly F8 X = x, Y = y, Z = z;

    public Vector3 this[int lane] => new(X[lane], Y[lane], Z[lane]);

    public static implicit operator V8(Vector3 v) => new(v.X, v.Y, v.Z);
    public static V8 operator +(V8 a, V8 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static V8 operator -(V8 a, V8 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static V8 operator *(V8 a, F8 b) => new(a.X * b, a.Y * b, a.Z * b);
    public static V8 operator /(V8 a, V8 b) => new(a.X / b.X, a.Y / b.Y, a.Z / b.Z);

    public static F8 Dot(V8 a, V8 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    public static V8 Choose(F8 mask, V8 yes, V8 no) => new(F8.Choose(mask, yes.X, no.X), F8.Choose(mask, yes.Y, no.Y), F8.Choose(mask, yes.Z, no.Z));
    public F8 Length => F8.Sqrt(Dot(this, this));
    /// <summary>
    /// The lower bound makes a zero vector stay zero instead of dividing by zero.
    /// </summary>
    public V8 Normal => this * (1 / F8.Max(Length, 1e-9f));

    /// <summary>
    /// A positive angle turns y towards z, so a quarter turn takes (0, 1, 0) to (0, 0, 1); likewise
    /// TurnY turns z towards x, and TurnZ x towards y.
    /// </summary>
    public V8 TurnX(float angle) { var (s, c) = MathF.SinCos(angle); return new(X, Y * c - Z * s, Y * s + Z * c); }
    public V8 TurnY(float angle) { var (s, c) = MathF.SinCos(angle); return new(X * c + Z * s, Y, Z * c - X * s); }
    public V8 TurnZ(float angle) { var (s, c) = MathF.SinCos(angle); return new(X * c - Y * s, X * s + Y * c, Z); }
}
