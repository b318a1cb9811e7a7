using System.Text;
using System.Text.Json;

namespace Gallery;

/// <summary>Tables in JSON files below the profile, which one may edit.</summary>
public sealed class MasterDataManager : Singleton<MasterDataManager>
{
    public const string MASTER_CATALOG = "m_master_catalog";

    const string Ending = ".json";

    readonly Dictionary<string, IJsonData> database = [];
    bool isInitialize;

    public static string GetPath(string filename, string extension) => $"{FileAccessor.StoragePath}/Master/{filename}{extension}";

    /// <summary>Makes the tables that the catalog names, without their rows.</summary>
    public void Initialize(IGenerateResolver resolver)
    {
        if (isInitialize) return;
        isInitialize = true;
        var masterCatalog = new JsonData<MasterCatalog>();
        if (LoadLocalFile(GetPath(MASTER_CATALOG, Ending), out var text)) TryFill(masterCatalog, text, "マスター読み込みエラー");
        foreach (var entry in masterCatalog.ToList())
            if (resolver.CreateInstance(entry.Table) is { } table && !AddTable(entry.Table, table)) Log.Warning($"{MASTER_CATALOG}: {entry.Table}");
    }

    /// <returns>False when there is one of that name.</returns>
    public bool AddTable(string tableName, IJsonData table) => database.TryAdd(tableName, table);

    public void Reset()
    {
        database.Clear();
        isInitialize = false;
    }

    public static bool LoadLocalFile(string path, out string text)
    {
        var bytes = FileAccessor.LoadBytes(path);
        text = bytes is null ? "" : Encoding.UTF8.GetString(bytes);
        return bytes is not null;
    }

    /// <summary>A table that cannot be read takes all others with it.</summary>
    public void LoadAllTable()
    {
        foreach (var (name, table) in database)
        {
            if (!LoadLocalFile(GetPath(name, Ending), out var text) || TryFill(table, text, "マスター読み込みエラー")) continue;
            Reset();
            return;
        }
    }

    /// <returns>False when it is unknown, has no file, or cannot be read; then it is empty.</returns>
    public bool LoadTable(string tableName)
    {
        if (!database.TryGetValue(tableName, out var table) || !LoadLocalFile(GetPath(tableName, Ending), out var text)) return false;
        if (TryFill(table, text, "マスター個別読み込みエラー")) return true;
        table.Reset();
        return false;
    }

    public void DeleteTable(string tableName)
    {
        database.Remove(tableName);
        FileAccessor.Delete(GetPath(tableName, Ending));
    }

    public void DeleteAllTable()
    {
        foreach (var name in database.Keys.ToArray()) DeleteTable(name);
    }

    /// <summary>The table that bears the full name of its row class.</summary>
    public JsonData<T> GetTable<T>() => GetTable<T>(typeof(T).FullName!);

    /// <exception cref="KeyNotFoundException">There is none of that name.</exception>
    /// <exception cref="InvalidCastException">It has other rows.</exception>
    public JsonData<T> GetTable<T>(string tableName) => (JsonData<T>)database[tableName];

    public IReadOnlyList<T> GetTableForList<T>(string tableName) => GetTable<T>(tableName).ToList();

    static bool TryFill(IJsonData table, string json, string complaint)
    {
        try
        {
            table.FromJson(json);
            return true;
        }
        catch (JsonException failure)
        {
            Log.Error($"{complaint}{failure.Message}");
            return false;
        }
    }
}
