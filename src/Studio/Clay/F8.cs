using System.Runtime.Intrinsics;

namespace Studio.Clay;

/// <summary>Eight numbers that are reckoned with at once: the march sends eight rays through every pixel.</summary>
public readonly struct F8(Vector256<float> lanes)
{
    public readonly Vector256<float> Lanes = lanes;

    public float this[int lane] => Lanes.GetElement(lane);

    public static implicit operator F8(float value) => new(Vector256.Create(value));
    public static F8 operator +(F8 a, F8 b) => new(a.Lanes + b.Lanes);
    public static F8 operator -(F8 a, F8 b) => new(a.Lanes - b.Lanes);
    public static F8 operator *(F8 a, F8 b) => new(a.Lanes * b.Lanes);
    public static F8 operator /(F8 a, F8 b) => new(a.Lanes / b.Lanes);
    public static F8 operator -(F8 a) => new(-a.Lanes);

    /// <summary>Comparisons give masks, for <see cref="Choose"/>.</summary>
    public static F8 operator <(F8 a, F8 b) => new(Vector256.LessThan(a.Lanes, b.Lanes));
    public static F8 operator >(F8 a, F8 b) => new(Vector256.GreaterThan(a.Lanes, b.Lanes));
    public static F8 operator &(F8 a, F8 b) => new(a.Lanes & b.Lanes);

    public static F8 Choose(F8 mask, F8 yes, F8 no) => new(Vector256.ConditionalSelect(mask.Lanes, yes.Lanes, no.Lanes));
    public static F8 Min(F8 a, F8 b) => new(Vector256.Min(a.Lanes, b.Lanes));
    public static F8 Max(F8 a, F8 b) => new(Vector256.Max(a.Lanes, b.Lanes));
    public static F8 Abs(F8 a) => new(Vector256.Abs(a.Lanes));
    public static F8 Sqrt(F8 a) => new(Vector256.Sqrt(a.Lanes));
    public static F8 Sin(F8 a) => new(Vector256.Sin(a.Lanes));
    public static F8 Floor(F8 a) => new(Vector256.Floor(a.Lanes));
    public static F8 Clamp(F8 a, F8 low, F8 high) => Min(Max(a, low), high);

    /// <summary>For what cannot be reckoned with all eight at once, such as a look into a table.</summary>
    public static F8 Each(F8 a, F8 b, Func<float, float, float> reckon)
    {
        Span<float> lanes = stackalloc float[8];
        for (var i = 0; i < 8; i++) lanes[i] = reckon(a[i], b[i]);
        return new(Vector256.Create<float>(lanes));
    }

    /// <summary>One bit for each lane of a mask.</summary>
    public uint Bits => Lanes.ExtractMostSignificantBits();
}
