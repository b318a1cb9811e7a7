/*
 * Hands each call on to Platform.Preferences and keeps no state of its own. Unlike
 * PreferencesForEditor it passes longs and bools in their own types, so any conversion is the
 * store's affair. Code that works with both must go through the IPreferences methods and not count
 * on a stored form.
 */
using System.Text.Json;

namespace Game;

/// <summary>The game's preferences in the engine's enciphered store; lists and dictionaries lie there as JSON.</summary>
sealed class StoredPreferences : IPreferences
{
    /// <summary>
    /// Looked up at each call and not kept in a field, so that a store put in place later is used
    /// as well.
    /// </summary>
    static IPreferenceStore Store => Platform.Preferences;

    public bool Has(string key) => Store.Has(key);
    public void DeleteAll() => Store.DeleteAll();
    public void DeleteKey(string key) => Store.Delete(key);
    public void SetFloat(string key, float value) => Store.Set(key, value);
    /// <summary>
    /// The type of the default selects what is read, here a float. Keep it equal to the type that
    /// the setter passes, or a value would be asked for as another kind than it was stored.
    /// </summary>
    public float GetFloat(string key, float defaultValue) => Store.Get(key, defaultValue);
    public void SetInt(string key, int value) => Store.Set(key, value);
    public int GetInt(string key, int defaultValue) => Store.Get(key, defaultValue);
    public void SetLong(string key, long value) => Store.Set(key, value);
    public long GetLong(string key, long defaultValue) => Store.Get(key, defaultValue);
    public void SetBool(string key, bool value) => Store.Set(key, value);
    public bool GetBool(string key, bool defaultValue) => Store.Get(key, defaultValue);
    public void SetString(string key, string value) => Store.Set(key, value);
    public string? GetString(string key, string? defaultValue) => Store.Get(key, defaultValue);
    public void SetList<T>(string key, List<T> value) => Store.Set(key, value);
    public List<T>? GetList<T>(string key, List<T>? defaultValue) => Store.Get(key, defaultValue);

    public void SetDict<TKey, TValue>(string key, Dictionary<TKey, TValue> value) where TKey : notnull =>
        Store.Set(key, value);

    public Dictionary<TKey, TValue>? GetDict<TKey, TValue>(string key, Dictionary<TKey, TValue>? defaultValue)
        where TKey : notnull => Store.Get(key, defaultValue);

    /// <summary>
    /// The type has to be named because a bare default does not tell it. The fallback is an element
    /// whose ValueKind is Undefined, as in PreferencesForEditor.
    /// </summary>
    public JsonElement GetElement(string key) => Store.Get<JsonElement>(key, default);
    public void SetElement(string key, JsonElement value) => Store.Set(key, value);
}
