/*
 * Holds the preferences in one JsonObject, read from the file when the instance is made and
 * written back whole after each change. The typed methods are thin layers over Get and Set, which
 * convert through System.Text.Json; only longs and bools take another form on the way. Edits made
 * to the file while the game runs are not seen, and the next Save overwrites them.
 */
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// The game's preferences in a file that developers can read and edit. Every write reaches it at once; what somebody has spoiled
/// there gives way to its default.
/// </summary>
public sealed class PreferencesForEditor : IPreferences
{
    const string Place = "settings/preferences.json";

    /// <summary>
    /// IncludeFields lets types that keep their data in public fields, such as value tuples,
    /// survive the round trip. The relaxed encoder leaves Japanese text readable instead of writing
    /// escapes.
    /// </summary>
    static readonly JsonSerializerOptions Json = new() { IncludeFields = true, WriteIndented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly JsonObject values = Read();

    /// <summary>
    /// Also true for a key whose value in the file is null, although Get then returns the default.
    /// </summary>
    public bool Has(string key) => values.ContainsKey(key);

    public void DeleteAll()
    {
        values.Clear();
        Save();
    }

    public void DeleteKey(string key)
    {
        if (values.Remove(key)) Save();
    }

    public void SetFloat(string key, float value) => Set(key, value);
    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue);
    public void SetInt(string key, int value) => Set(key, value);
    public int GetInt(string key, int defaultValue) => Get(key, defaultValue);

    /// <summary>As text, for many an editor rounds large numbers.</summary>
    public void SetLong(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// The value must be quoted in the file: "5" is read as 5, but a bare 5 is no string, so Get
    /// warns and the default is returned.
    /// </summary>
    public long GetLong(string key, long defaultValue) =>
        long.TryParse(Get(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    public void SetBool(string key, bool value) => Set(key, value.ToInt());
    /// <summary>
    /// Stored as 0 or 1, and any other whole number counts as true. A literal true in the file is
    /// no int and gives the default.
    /// </summary>
    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue.ToInt()) != 0;
    public void SetString(string key, string value) => Set(key, value);
    public string? GetString(string key, string? defaultValue) => Get(key, defaultValue);
    public void SetList<T>(string key, List<T> value) => Set(key, value);
    public List<T>? GetList<T>(string key, List<T>? defaultValue) => Get(key, defaultValue);
    public void SetDict<TKey, TValue>(string key, Dictionary<TKey, TValue> value) where TKey : notnull => Set(key, value);

    public Dictionary<TKey, TValue>? GetDict<TKey, TValue>(string key, Dictionary<TKey, TValue>? defaultValue)
        where TKey : notnull => Get(key, defaultValue);

    /// <summary>
    /// A missing key gives an element whose ValueKind is Undefined.
    /// </summary>
    public JsonElement GetElement(string key) => Get<JsonElement>(key, default);
    public void SetElement(string key, JsonElement value) => Set(key, value);

    static JsonObject Read()
    {
        if (!Platform.Files.Exists(Place)) return [];
        try
        {
            return JsonSerializer.Deserialize<JsonObject>(Platform.Files.Read(Place)) ?? [];
        }
        catch (JsonException e)
        {
            Log.Error($"{Place} is set aside: {e.Message}");
            // Moved away before anything is saved, since the next Save would otherwise write over
            // the text that somebody may want to repair.
            Platform.Files.Move(Place, Place + ".broken");
            return [];
        }
    }

    T Get<T>(string key, T defaultValue)
    {
        // The indexer gives null both for a missing key and for a stored null, so both lead to the
        // default.
        if (values[key] is not { } value) return defaultValue;
        try
        {
            return value.Deserialize<T>(Json) ?? defaultValue;
        }
        catch (JsonException)
        {
            // The unreadable value stays in the file until the key is set or deleted.
            Log.Warning($"The preference {key} is no {typeof(T).Name}.");
            return defaultValue;
        }
    }

    void Set<T>(string key, T value)
    {
        // The node is a snapshot: changing a list after passing it in stores nothing until it is
        // set again.
        values[key] = JsonSerializer.SerializeToNode(value, Json);
        Save();
    }

    void Save() => Platform.Files.Write(Place, JsonSerializer.SerializeToUtf8Bytes(values, Json));
}
