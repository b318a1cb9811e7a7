namespace Restaurants;

/// <summary>
/// A set whose members keep their slots: a newcomer takes the slot that was freed last. The order decides ties in the
/// floor's searches.
/// </summary>
public sealed class SlotSet<T> where T : notnull
{
    readonly List<(bool Used, T Value)> slots = [];
    readonly Stack<int> free = [];
    readonly Dictionary<T, int> places = [];

    public int Count => places.Count;

    /// <summary>The members in slot order.</summary>
    public IEnumerable<T> Members => slots.Where(slot => slot.Used).Select(slot => slot.Value);

    public void Add(T value)
    {
        if (places.ContainsKey(value)) return;
        if (free.TryPop(out int slot)) slots[slot] = (true, value);
        else
        {
            slot = slots.Count;
            slots.Add((true, value));
        }
        places[value] = slot;
    }

    public void Remove(T value)
    {
        if (!places.Remove(value, out int slot)) return;
        slots[slot] = default;
        free.Push(slot);
        if (places.Count > 0) return;
        slots.Clear();
        free.Clear();
    }

    public T TakeFirst()
    {
        var first = Members.First();
        Remove(first);
        return first;
    }
}
