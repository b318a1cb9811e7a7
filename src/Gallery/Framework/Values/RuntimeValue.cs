using System.Globalization;

namespace Gallery;

/// <summary>Values of any type by number, for whoever wants to know and follow them.</summary>
public static class RuntimeValue
{
    static readonly PerLoop<Dictionary<int, object?>> Values = new(static () => []);
    static readonly PerLoop<Dictionary<int, Action?>> Changed = new(static () => []);

    public static class Keys
    {
        /// <summary>No value.</summary>
        public const int Unknown = 0;
    }

    /// <summary>Numbers, texts and switches are turned into each other; what is missing or of a foreign type is the default.</summary>
    /// <exception cref="FormatException">A text is no such thing.</exception>
    public static T? Get<T>(int id) => Values.Value.GetValueOrDefault(id) switch
    {
        null => default,
        T value => value,
        var other when typeof(T).IsEnum => (T)Enum.ToObject(typeof(T), other),
        var other when typeof(T) == typeof(string) => (T?)(object?)Convert.ToString(other, CultureInfo.InvariantCulture),
        var other when typeof(T) == typeof(int) || typeof(T) == typeof(float) || typeof(T) == typeof(bool) =>
            (T)Convert.ChangeType(other, typeof(T), CultureInfo.InvariantCulture),
        _ => default,
    };

    public static void Set<T>(int id, T value)
    {
        if (Values.Value.TryGetValue(id, out var held) && Equals(held, value)) return;
        Values.Value[id] = value;
        Tell(id);
    }

    public static void Delete(int id)
    {
        if (Values.Value.Remove(id)) Tell(id);
    }

    /// <summary>Forgets all values, and whoever follows them.</summary>
    public static void Clear()
    {
        Values.Value.Clear();
        Changed.Value.Clear();
    }

    public static bool Contains(int id) => Values.Value.ContainsKey(id);

    public static void AddChanged(int id, Action callback) => Changed.Value[id] = Changed.Value.GetValueOrDefault(id) + callback;

    public static void RemoveChanged(int id, Action callback)
    {
        if (Changed.Value.TryGetValue(id, out var callbacks)) Changed.Value[id] = callbacks - callback;
    }

    static void Tell(int id) => Changed.Value.GetValueOrDefault(id)?.Invoke();
}
