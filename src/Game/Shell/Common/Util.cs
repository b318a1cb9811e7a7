namespace Game;

/// <summary>Small functions that many screens use.</summary>
public static class Util
{
    static readonly PerLoop<UtilRandomEngine> randomEngine = new(() => new(Loop.Random.Next()));

    public static float random(float min, float max) => randomEngine.Value.Range(min, max);

    /// <summary>Without the upper end.</summary>
    public static int random(int min, int max) => randomEngine.Value.Range(min, max);

    /// <summary>The colour of six or eight hexadecimal digits; black if they are none.</summary>
    public static Color GetColor(string? colorCode) => Color.TryParse("#" + colorCode, out var color) ? color : Color.Black;
}
