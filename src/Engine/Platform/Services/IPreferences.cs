namespace Engine;

/// <summary>Small values that persist, by key.</summary>
public interface IPreferences
{
    T Get<T>(string key, T fallback);
    void Set<T>(string key, T value);
    bool Has(string key);
    void Delete(string key);
    void DeleteAll();
}
