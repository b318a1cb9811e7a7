namespace Studio.Clay.Figures;

/// <summary>A moment of a track: a number, a pair or a region's name, and the easing that leads to it.</summary>
readonly record struct Key(double Time, object Value, string? Ease = null)
{
    public static implicit operator Key(double value) => new(0, value);
    public static implicit operator Key(string region) => new(0, region);
    public static implicit operator Key((double Time, double Value) key) => new(key.Time, key.Value);
    public static implicit operator Key((double Time, double Value, string Ease) key) => new(key.Time, key.Value, key.Ease);
    public static implicit operator Key((double Time, (double, double) Value) key) => new(key.Time, key.Value);
    public static implicit operator Key((double Time, (double, double) Value, string Ease) key) => new(key.Time, key.Value, key.Ease);
    public static implicit operator Key((double Time, string Region) key) => new(key.Time, key.Region);
}

/// <summary>Where a paw is at a moment, and where the thing in it points.</summary>
readonly record struct Paw(double Time, double X, double Y, double Tool = 0, string? Ease = null)
{
    public static implicit operator Paw((double Time, double X, double Y) key) => new(key.Time, key.X, key.Y);
    public static implicit operator Paw((double Time, double X, double Y, double Tool) key) => new(key.Time, key.X, key.Y, key.Tool);
    public static implicit operator Paw((double Time, double X, double Y, string Ease) key) => new(key.Time, key.X, key.Y, 0, key.Ease);
    public static implicit operator Paw((double Time, double X, double Y, double Tool, string Ease) key) => new(key.Time, key.X, key.Y, key.Tool, key.Ease);
}
