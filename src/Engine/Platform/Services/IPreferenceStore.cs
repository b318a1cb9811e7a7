namespace Engine;

/// <summary>Small values that persist, by key.</summary>
public interface IPreferenceStore
{
    /// <summary>A <see cref="System.Text.Json.JsonElement"/> takes a value of any kind, to put it back later.</summary>
    T Get<T>(string key, T fallback);
    void Set<T>(string key, T value);
    bool Has(string key);
    void Delete(string key);
    void DeleteAll();
}
