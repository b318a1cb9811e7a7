namespace Data;

/// <summary>Changes of the arrays that make up a player's state. Records are replaced, never changed in place.</summary>
public static class Entries
{
    /// <summary>The array with the entry that fulfils the condition replaced, or with a new one at its end.</summary>
    public static T[] With<T>(this T[]? entries, T entry, Predicate<T> isSame)
    {
        T[] changed = [.. entries ?? []];
        var index = Array.FindIndex(changed, isSame);
        if (index < 0) return [.. changed, entry];
        changed[index] = entry;
        return changed;
    }

    public static T[] Without<T>(this T[]? entries, Predicate<T> isGone) => [.. (entries ?? []).Where(entry => !isGone(entry))];
}
