namespace Data;

/// <summary>What the board draws from its generator beside plain numbers.</summary>
static class RandomExtensions
{
    /// <summary>The same things in a random order.</summary>
    public static List<T> Shuffle<T>(this RandomUtil random, IEnumerable<T> items)
    {
        List<T> result = [.. items];
        for (var i = result.Count - 1; i > 0; i--)
        {
            var other = random.Range(0, i);
            (result[i], result[other]) = (result[other], result[i]);
        }
        return result;
    }
}
