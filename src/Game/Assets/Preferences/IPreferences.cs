using System.Text.Json;

namespace Game;

/// <summary>What the game keeps between launches, by key. Every write takes effect at once.</summary>
public interface IPreferences
{
    bool Has(string key);
    void DeleteAll();
    void DeleteKey(string key);
    void SetFloat(string key, float value);
    float GetFloat(string key, float defaultValue);
    void SetInt(string key, int value);
    int GetInt(string key, int defaultValue);
    void SetLong(string key, long value);
    long GetLong(string key, long defaultValue);
    void SetBool(string key, bool value);
    bool GetBool(string key, bool defaultValue);
    void SetString(string key, string value);
    string? GetString(string key, string? defaultValue);
    void SetList<T>(string key, List<T> value);
    List<T>? GetList<T>(string key, List<T>? defaultValue);
    void SetDict<TKey, TValue>(string key, Dictionary<TKey, TValue> value) where TKey : notnull;
    Dictionary<TKey, TValue>? GetDict<TKey, TValue>(string key, Dictionary<TKey, TValue>? defaultValue) where TKey : notnull;

    /// <summary>A value of any kind, to put it back later.</summary>
    JsonElement GetElement(string key);
    void SetElement(string key, JsonElement value);
}
