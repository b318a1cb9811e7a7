namespace Game;

/// <summary>Small functions that many screens use.</summary>
public static class Util
{
    static readonly PerLoop<UtilRandomEngine> randomEngine = new(() => new(Loop.Random.Next()));

    public static float random(float min, float max) => randomEngine.Value.Range(min, max);

    /// <summary>Without the upper end.</summary>
    public static int random(int min, int max) => randomEngine.Value.Range(min, max);

    /// <summary>A share that is all but nothing or all but everything counts as that.</summary>
    public static float rateNormarize(float rate) => rate < 0.001f ? 0 : rate > 0.9999f ? 1 : rate;

    /// <summary>The greatest common divisor.</summary>
    public static int gcd(int x, int y)
    {
        while (y != 0) (x, y) = (y, x % y);
        return x;
    }

    /// <summary>The colour of six or eight hexadecimal digits; black if they are none.</summary>
    public static Color GetColor(string? colorCode) => Color.TryParse("#" + colorCode, out var color) ? color : Color.Black;
}
