namespace Game;

/// <summary>Random numbers that do not disturb the sequence of anyone else.</summary>
public sealed class UtilRandomEngine(int seed)
{
    readonly Random random = new(seed);

    /// <summary>Without the upper end, unless <paramref name="isPlus"/>.</summary>
    public int Range(int min, int max, bool isPlus = false) => random.Next(min, isPlus ? max + 1 : max);

    public float Range(float min, float max) => min + (max - min) * random.NextSingle();
}
