namespace Game;

public static class MathExtension
{
    /// <summary>Without the upper end.</summary>
    public static bool IsInRange<T>(this T value, T min, T max) where T : IComparable<T> => value.CompareTo(min) >= 0 && value.CompareTo(max) < 0;

    /// <summary>How many decimal digits a number has.</summary>
    public static int GetDigit(this int value)
    {
        var digits = 1;
        while ((value /= 10) != 0) digits++;
        return digits;
    }

    /// <param name="angle">Degrees, from the right towards the top.</param>
    public static Vector2 OnUnitCircle(this float angle, float radius = 1)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector2(cos, sin) * radius;
    }

    /// <summary>How far a value lies on the way from one to another, also before and beyond them.</summary>
    public static float InverseLerpUnclamped(float a, float b, float value) => (value - a) / (b - a);
}
