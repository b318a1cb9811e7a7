namespace Gallery;

/// <summary>A table of rows of any type.</summary>
public interface IJsonData
{
    void Reset();

    /// <exception cref="System.Text.Json.JsonException">The rows that were there stay.</exception>
    void FromJson(string json);
    string ToJson();
}
