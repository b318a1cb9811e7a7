namespace Data;

/// <summary>
/// How the entries of one member of the player state are told apart, and how the removal of one travels:
/// as a last version of the entry that says so.
/// </summary>
sealed class KeyedEntries<T>(Func<T, object> key, Func<T, bool>? removes = null, Func<T, DateTime, T>? removal = null)
    where T : class
{
    public T[]? Merge(T[]? held, T[]? changes)
    {
        if (changes is null) return held;

        List<T> entries = [.. held ?? []];
        foreach (var change in changes)
        {
            if (change is null) continue;

            var index = entries.FindIndex(entry => key(entry).Equals(key(change)));
            if (index < 0) entries.Add(change);
            else if (removes?.Invoke(change) == true) entries.RemoveAt(index);
            else entries[index] = change;
        }

        return [.. entries];
    }

    /// <summary>What <see cref="Merge"/> needs to lead from one array to the other; nothing if they are equal.</summary>
    public T[]? Changes(T[]? before, T[]? after, DateTime now)
    {
        var old = (before ?? []).ToDictionary(key);
        List<T> changes = [];
        foreach (var entry in after ?? [])
        {
            if (!old.Remove(key(entry), out var known) || !known.Equals(entry)) changes.Add(entry);
        }

        if (removal is not null) changes.AddRange(old.Values.Select(entry => removal(entry, now)));
        return changes.Count == 0 ? null : [.. changes];
    }
}
