using System.Text.Json;

namespace Gallery;

/// <summary>Rows that are read from a JSON object with one member, "list".</summary>
public sealed class JsonData<T> : IJsonData
{
    Rows data = new([]);

    public T this[int index] => data.List[index];

    public IReadOnlyList<T> ToList() => data.List;

    public void Reset() => data = new([]);

    public void FromJson(string json) => data = JsonSerializer.Deserialize<Rows>(json, AssetJson.Options) is { List: not null } read ? read : new([]);

    public string ToJson() => JsonSerializer.Serialize(data, AssetJson.Options);

    sealed record Rows(T[] List);
}
