namespace Game;

/// <summary>Small functions that many screens use.</summary>
public static class Util
{
    static readonly PerLoop<UtilRandomEngine> randomEngine = new(() => new(Loop.Random.Next()));

    public static float random(float min, float max) => randomEngine.Value.Range(min, max);

    /// <summary>Without the upper end.</summary>
    public static int random(int min, int max) => randomEngine.Value.Range(min, max);

    /// <summary>Takes a rate that is almost 0 or 1 for just that.</summary>
    public static float NormalizeRate(float rate) => rate switch
    {
        < 0.001f => 0,
        > 0.9999f => 1,
        _ => rate,
    };

    /// <summary>The colour of six or eight hexadecimal digits; black if they are none.</summary>
    public static Color GetColor(string? colorCode) => Color.TryParse("#" + colorCode, out var color) ? color : Color.Black;
}
