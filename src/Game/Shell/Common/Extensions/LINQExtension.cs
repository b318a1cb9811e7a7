namespace Game;

public static class LINQExtension
{
    /// <summary>Any of them; the default where there is none.</summary>
    public static T? RandomElementAt<T>(this IEnumerable<T> sequence)
    {
        T[] items = [.. sequence];
        return items.Length == 0 ? default : items[Loop.Random.Next(items.Length)];
    }
}
