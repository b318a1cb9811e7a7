/*
 * Keeps a use count for each load path in a dictionary with ordinal keys. Decrease drops a path
 * whose count falls below one, so Has only needs to look for the key.
 */
namespace Game;

/// <summary>How often each load path is in use, over all managers of the process.</summary>
public sealed class AssetReferenceCounter
{
    static readonly PerLoop<AssetReferenceCounter> Shared = new(() => new());
    readonly Dictionary<string, int> counter = new(StringComparer.Ordinal);

    public static AssetReferenceCounter Instance => Shared.Value;

    public IReadOnlyDictionary<string, int> Counter => counter;

    public void Increase(string loadPath, int count) => counter[loadPath] = counter.GetValueOrDefault(loadPath) + count;

    public void Decrease(string loadPath, int count)
    {
        if (!counter.TryGetValue(loadPath, out var held)) return;
        // With 2 held, taking 1 leaves 1, and taking 2 or more removes the entry.
        if (held - count < 1) counter.Remove(loadPath);
        else counter[loadPath] = held - count;
    }

    public bool Has(string loadPath) => counter.ContainsKey(loadPath);
    public void Reset() => counter.Clear();
}
